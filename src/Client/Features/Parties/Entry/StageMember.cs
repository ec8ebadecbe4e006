using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>A member of a party from head to foot on his stone, with all that is told of him below his soles. A touch of a hero opens his
/// details.</summary>
public class StageMember : QelScenelet, ILook
{
    private const float Stone = 196, Figure = 312, UnderFeet = 34, SpiritWidth = 138, SpiritHeight = 200, UnderSpirit = 30;
    private const float PlateWidth = 186, PlateHeight = 66, Soles = PlateHeight + 30, Sign = 20;

    [Ui] private Image stone_, figure_, class_, star_, rank_;
    [Ui] private QelText title_, name_, level_, stars_;
    [Ui] private SceneObject member_, free_, event_;
    [Ui] private uHeroStatusGauge life_;
    [Ui] private uHeroDeadGrayScale grey_;

    private Action? fill;
    private long hero;

    Box ILook.Look()
    {
        const float Foot = Soles - Stone * GroundSlots.Face / GroundSlots.Width - Stone / 4;
        var shadow = GroundSlots.Stone(out var dark);
        (dark.Sprite, dark.Color) = ("particle/blob", Theme.Ink with { A = 0.7f });
        var free = GroundSlots.Vacant(GroundSlots.Free, invites: true);
        var whole = Place(
                free.As(out free_).At(Alignment.LowerCenter, 0, Foot, Stone, Stone / 2),
                Place(
                        GroundSlots.Stone(out stone_).At(Alignment.LowerCenter, 0, Foot, Stone, Stone / 2),
                        shadow.At(Alignment.LowerCenter, 0, Soles - 17, 120, 34),
                        Picture(out figure_).As(out grey_).At(Alignment.LowerCenter, 0, Soles - UnderFeet, Figure, Figure),
                        Column(
                                Note(out title_).Sized(14f).Center().Height(17),
                                Value(out name_).Center().Tint(Theme.Gold).Height(22),
                                Row(
                                        Picture(out class_, "sword", Sign),
                                        Label(out level_),
                                        Picture(out star_, "star", Sign),
                                        Label(out stars_),
                                        Picture(out rank_, "medal", Sign),
                                        Picture("gift", Sign).As(out event_)
                                    )
                                    .Gap(2)
                                    .Center()
                                    .Height(22)
                            )
                            .Flush()
                            .On("pill")
                            .Pad(6, 2)
                            .At(Alignment.LowerCenter, 0, 0, PlateWidth, PlateHeight),
                        Widget(out life_).At(Alignment.LowerCenter, 0, PlateHeight, PlateWidth, 12)
                    )
                    .As(out member_)
            )
            .As(out Image touched)
            .OnClick(OnClick);
        touched.Color = Color.Clear;
        return whole;
    }

    /// <param name="fill">Leads to where somebody is put there.</param>
    public void ShowFree(Action? fill)
    {
        (this.fill, hero) = (fill, 0);
        member_.SetActive(false);
        free_.SetActive(true);
    }

    public void Show(Qel.Objects.Hero hero, BattleArrayLine line)
    {
        this.hero = hero.HeroId;
        Looks.Show(figure_, IconAtlases.Ready(hero.Skin));
        figure_.Rect.Hold(Alignment.LowerCenter, 0, Soles - UnderFeet, Figure, Figure);
        Show(GroundSlots.PlaceOf(line), hero.UnitTable, hero.GetTitle(), hero.GetName(), hero.Rank);
        level_.text = Qel.Helpers.HeroHelper.GetLevelText(hero.Level);
        LevelTag.ShowStar(star_, stars_, hero.Evolve, hero.Upgrade);
        event_.SetActive(Qel.Logics.Event.instance.IsEventHeroBuff(hero.HeroUnit, false));
        life_.Init(hero.HeroId);
        grey_.Init(hero.HeroId, figure_.Transform);
    }

    /// <summary>The place stays free without one.</summary>
    public void Show(Qel.Objects.Spirit? spirit)
    {
        if (spirit is null) return;
        hero = 0;
        Looks.Show(figure_, IconAtlases.Standing(spirit.UnitSkinTable.Index));
        figure_.Rect.Hold(Alignment.LowerCenter, 0, Soles - UnderSpirit, SpiritWidth, SpiritHeight);
        Show(GroundSlots.Spirit, spirit.UnitTable, spirit.GetTitle(), spirit.GetName(), spirit.Rank);
        level_.text = "";
        LevelTag.ShowStar(star_, stars_, spirit.Evolve, 0);
        event_.SetActive(false);
        life_.DoEmpty();
    }

    public void OnClick()
    {
        if (free_.ActiveSelf) fill?.Invoke();
        else if (hero > 0 && !uBattleEntry_LargeHeroSlot.RefusesDetails()) ContentHelper.OnHeroInfo(hero);
    }

    private void Show(int place, UnitTable unit, string title, string name, int rank)
    {
        free_.SetActive(false);
        member_.SetActive(true);
        GroundSlots.Show(stone_, place);
        (title_.text, name_.text) = (title, name);
        if (class_.ShowIf(unit.eBattleType != BattleType.None)) class_.Sprite = CommonSprites.GetCardBattleType(unit.eBattleType);
        if (rank_.ShowIf(rank > 0)) rank_.Sprite = CommonSprites.GetHeroRankIconPanel(Math.Min(rank, Qel.Consts.HeroConst.MaxRank));
    }
}
