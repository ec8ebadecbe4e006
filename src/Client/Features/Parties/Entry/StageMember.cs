using DesignConfig;
using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>A member of a party from head to foot on his stone, with all that is told of him below his soles. A touch of a hero opens his
/// details.</summary>
public class StageMember : QelScenelet, ILook
{
    private const float Stone = 196, Light = 290, Figure = 380, UnderFeet = 41, SpiritWidth = 168, SpiritHeight = 243, UnderSpirit = 34;
    private const float PlateWidth = 186, PlateHeight = 86, Soles = PlateHeight + 30, Sign = 22, LeastTitle = 10;

    [Ui] private Image grade_, stone_, figure_, rank_;
    [Ui] private QelText title_, name_;
    [Ui] private LevelTag tag_;
    [Ui] private SignsInTurn marks_;
    [Ui] private SceneObject member_, free_, event_, creature_;
    [Ui] private uHeroStatusGauge life_;
    [Ui] private uHeroDeadGrayScale grey_;

    private Action? fill;
    private long hero;

    Box ILook.Look()
    {
        const float Foot = Soles - Stone * GroundSlots.Face / GroundSlots.Width - Stone / 4;
        var shadow = GroundSlots.Stone(out var dark);
        (dark.Sprite, dark.Color) = ("particle/blob", Theme.Ink with { A = 0.7f });
        // The light around the stone has the colour of his grade.
        var light = GroundSlots.Stone(out grade_);
        grade_.Sprite = "particle/glow";
        var free = GroundSlots.Vacant();
        var whole = Place(
                free.As(out free_).At(Alignment.LowerCenter, 0, Foot, Stone, Stone / 2),
                Place(
                        light.At(Alignment.LowerCenter, 0, Soles - Light / 4, Light, Light / 2),
                        GroundSlots.Stone(out stone_).At(Alignment.LowerCenter, 0, Foot, Stone, Stone / 2),
                        shadow.At(Alignment.LowerCenter, 0, Soles - 17, 120, 34),
                        Picture(out figure_).As(out grey_).At(Alignment.LowerCenter, 0, Soles - UnderFeet, Figure, Figure),
                        Column(
                                Note(out title_).Sized(14f).Center().Height(17),
                                Value(out name_).Center().Tint(Theme.Gold).Height(22),
                                Row(
                                        Widget(out tag_),
                                        Place(
                                                Picture("gift").Inside().As(out event_),
                                                Picture(out rank_, "medal").Inside(),
                                                Picture("claw").Inside().As(out creature_)
                                            )
                                            .As(out marks_)
                                            .Size(Sign)
                                    )
                                    .Flush()
                                    .Center()
                                    .Height(LevelTag.Height)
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
        title_.MinSize = LeastTitle;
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
        Looks.Show(figure_, PictureKinds.Fighter.Of("ready", hero.Skin));
        figure_.Rect.Hold(Alignment.LowerCenter, 0, Soles - UnderFeet, Figure, Figure);
        Show(GroundSlots.PlaceOf(line), hero.UnitTable, hero.GetTitle(), hero.GetName(), hero.Rank);
        tag_.Show(hero.UnitTable, hero.Level, hero.Evolve, hero.Upgrade);
        event_.SetActive(Qel.Logics.Event.instance.IsEventHeroBuff(hero.HeroUnit, false));
        creature_.SetActive(false);
        marks_.Begin();
        life_.Init(hero.HeroId);
        grey_.Init(hero.HeroId, figure_.Transform);
    }

    /// <summary>The place stays free without one.</summary>
    public void Show(Qel.Objects.Spirit? spirit)
    {
        if (spirit is null) return;
        hero = 0;
        Looks.Show(figure_, PictureKinds.Standing.Of(spirit.UnitSkinTable.Index));
        figure_.Rect.Hold(Alignment.LowerCenter, 0, Soles - UnderSpirit, SpiritWidth, SpiritHeight);
        Show(GroundSlots.Spirit, spirit.UnitTable, spirit.GetTitle(), spirit.GetName(), spirit.Rank);
        tag_.Show(spirit.UnitTable, 0, spirit.Evolve);
        event_.SetActive(false);
        creature_.SetActive(true);
        marks_.Begin();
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
        var grade = PaletteColorConfig.GetCardTierBgColor(unit.Tier, unit.eSubType == SubType.Awake);
        grade_.Color = Color.Lerp(grade, Color.White, 0.3f);
        (title_.text, name_.text) = (title, name);
        tag_.LieOnPlate();
        if (rank_.ShowIf(rank > 0)) rank_.Sprite = CommonSprites.GetHeroRankIconPanel(Math.Min(rank, Qel.Consts.HeroConst.MaxRank));
    }
}
