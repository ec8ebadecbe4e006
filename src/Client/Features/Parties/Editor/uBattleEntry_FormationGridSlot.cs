using System.Numerics;
using DesignConfig;
using Host;
using static Kit;
using BattleEntry = QelNotify.Lobby.BattleEntry;

/// <summary>A member of the edited party, who stands on the field. While it is chosen, a button beside it takes it out.</summary>
[Template("uis/kor/lobby/battleformation_item_card")]
public partial class uBattleEntry_FormationGridSlot : QelScenelet, ILook
{
    public enum SlotType { Hero, Spirit }

    private const float Width = 116, Height = 182, Feet = 28, SpiritWidth = 110, SpiritHeight = 160;

    /// <summary>All heroes are as large as they really are, in pictures with room for what they hold.</summary>
    private const float HeroPicture = 226, UnderHero = 25;

    /// <summary>Neighbours stand close, and each is touched where he is seen.</summary>
    private const float TouchedWidth = 72, TouchedHeight = 138;
    private const float MinusSize = 36, Sign = 19;
    private const float PlateWidth = 98, SpiritPlateWidth = 70, LineHeight = 24, SignsHeight = 20, LifeHeight = 12;
    private const float PlateHeight = LineHeight + SignsHeight + LifeHeight;

    [Ui] private UIRect touched_;
    [Ui] private Image figure_, grade_, rank_, class_, star_;
    [Ui] private QelText level_, stars_;
    [Ui] private uHeroStatusGauge life_;
    [Ui] private uHeroDeadGrayScale grey_;
    [Ui] private SceneObject select_, minusObj_, plate_, leader_, party_, lock_, seal_, event_, signs_, ground_;
    private SlotType slotType_;

    public long Id_ { get; private set; }

    Box ILook.Look()
    {
        var touched = new Box("itemSlot").As(out Image glass).As(out Button _).OnClick(OnClick).As(out touched_);
        glass.Color = Color.Clear;
        return Place(
                Ground("grade", "particle/glow", Color.White, 170, 74).As(out grade_),
                Ground("shadow", "particle/blob", Theme.Ink with { A = 0.6f }, 80, 22),
                Ground("chosen", "particle/glow", Theme.Gold, 150, 64).As(out select_).Hidden(),
                Picture(out figure_).As(out grey_).At(Alignment.LowerCenter, 0, Feet, SpiritWidth, SpiritHeight),
                touched.At(Alignment.LowerCenter, 0, 0, Width, TouchedHeight),
                Plate().As(out plate_).At(Alignment.LowerCenter, 0, -4, PlateWidth, PlateHeight),
                IconButton("minus", OnRelease)
                    .Danger()
                    .As(out minusObj_)
                    .Hidden()
                    .At(Alignment.UpperRight, -15, 18, MinusSize, MinusSize)
            )
            .Width(Width)
            .Height(Height);

        // What decides where somebody stands lies below his feet, and his signs under it on the same ground.
        Box Plate() => Place(
            Column(
                    Row(
                            Picture(out class_, "sword", 21),
                            Value(out level_).Sized(19f),
                            Picture(out star_, "star", 19),
                            Value(out stars_).Sized(19f)
                        )
                        .Gap(1)
                        .Center()
                        .Height(LineHeight),
                    Row(
                            Picture(out rank_, "medal", Sign),
                            Picture("gift", Sign).As(out event_),
                            Picture("crown", Sign).As(out leader_),
                            Picture("flag", Sign).As(out party_),
                            Picture("lock", Sign).As(out lock_),
                            Picture("mail", Sign).As(out seal_)
                        )
                        .Gap(1)
                        .Center()
                        .Height(SignsHeight)
                        .As(out signs_)
                )
                .Flush()
                .On("pill")
                .Pad(4, 0)
                .As(out ground_)
                .At(Alignment.UpperCenter, 0, -LifeHeight, PlateWidth, LineHeight + SignsHeight),
            Widget(out life_).At(Alignment.UpperCenter, 0, 0, PlateWidth, LifeHeight)
        );

        static Box Ground(string name, string drawing, Color color, float width, float height)
        {
            var ground = new Box(name).As(out Image image).At(Alignment.LowerCenter, 0, Feet + 6 - height / 2, width, height);
            (image.Sprite, image.Color, image.RaycastTarget) = (drawing, color, false);
            return ground;
        }
    }

    /// <summary>Hidden unless the player owns somebody of that id.</summary>
    public void Init(long id, SlotType slotType)
    {
        slotType_ = slotType;
        Id_ = slotType == SlotType.Spirit ? ShowSpirit(id) : ShowHero(id);
        SceneObject.SetActive(Id_ > 0);
        plate_.SetActive(Id_ > 0);
        SetSelected(false);
    }

    /// <param name="feet">As shares of the line's width and height, from below.</param>
    /// <param name="plates">Holds the plates of all who stand there.</param>
    public void Stand(Vector2 feet, Transform plates, float scale = 1)
    {
        Transform.LocalScale = new(scale);
        touched_.Width = TouchedWidth / scale;
        var rect = SceneObject.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (feet, feet, new(0.5f, Feet / Height));
        (rect.SizeDelta, rect.AnchoredPosition) = (new(Width, Height), default);
        if (plate_.Transform.Parent != plates) plate_.Transform.SetParent(plates, keepWorldPlace: false);
        var plate = plate_.Rect;
        (plate.AnchorMin, plate.AnchorMax, plate.Pivot) = (feet, feet, new(0.5f, 1));
        (plate.SizeDelta, plate.AnchoredPosition) = (new(PlateWidth, PlateHeight), new(0, LifeHeight - 4));
    }

    public void SetSelected(bool isSelected)
    {
        SelectBg(isSelected);
        minusObj_.SetActive(isSelected);
    }

    public void SelectBg(bool isOn) => select_.SetActive(isOn);

    public void OnClick()
    {
        if (slotType_ == SlotType.Spirit) BattleEntry.OnSelectPartySpiritSlot(Id_);
        else BattleEntry.OnSelectPartyHeroSlot(Id_);
    }

    public void OnRelease()
    {
        if (slotType_ == SlotType.Spirit) BattleEntry.OnSelectSpiritSlot(Id_);
        else BattleEntry.OnSelectHeroSlot(Id_);
    }

    private long ShowHero(long id)
    {
        if (Qel.Logics.Hero.instance.GetHero(id) is not { } hero) return 0;
        Looks.Show(figure_, IconAtlases.Ready(hero.Skin));
        figure_.Rect.Hold(Alignment.LowerCenter, 0, Feet - UnderHero, HeroPicture, HeroPicture);
        ShowGrowth(hero.UnitTable, hero.Level, hero.Evolve, hero.Upgrade);
        ShowSigns(hero.UnitTable, hero.Rank, hero.Lock, hero.Seal, isInParty: Qel.Logics.Party.instance.IsExistHero(id, false));
        leader_.SetActive(!hero.Seal && id == Qel.Logics.User.instance.LeaderHeroId);
        event_.SetActive(Qel.Logics.Event.instance.IsEventHeroBuff(hero.HeroUnit, false));
        FitGround();
        life_.Init(id);
        grey_.Init(id, figure_.Transform);
        return id;
    }

    private long ShowSpirit(long id)
    {
        if (Qel.Logics.Spirit.instance.GetSpirit(id) is not { } spirit) return 0;
        Looks.Show(figure_, IconAtlases.Standing(spirit.UnitSkinTable.Index));
        ShowGrowth(spirit.UnitTable, 0, spirit.Evolve);
        ShowSigns(spirit.UnitTable, spirit.Rank, spirit.Lock, isSealed: false, isInParty: Qel.Logics.Party.instance.IsExistSpirit(id));
        leader_.SetActive(false);
        event_.SetActive(false);
        FitGround();
        life_.DoEmpty();
        return id;
    }

    /// <summary>Without signs the plate has one line.</summary>
    private void FitGround()
    {
        SceneObject[] signs = [rank_.SceneObject, event_, leader_, party_, lock_, seal_];
        signs_.SetActive(Array.Exists(signs, static sign => sign.ActiveSelf));
        ground_.Rect.SizeDelta = new(
            slotType_ == SlotType.Spirit ? SpiritPlateWidth : PlateWidth,
            LineHeight + (signs_.ActiveSelf ? SignsHeight : 0)
        );
    }

    private void ShowGrowth(UnitTable unit, int level, int evolve, int upgrade = 0)
    {
        if (class_.ShowIf(unit.eBattleType != Qel.Shared.BattleType.None))
            class_.Sprite = CommonSprites.GetCardBattleType(unit.eBattleType);
        level_.text = level > 0 ? $"{level}" : "";
        LevelTag.ShowStar(star_, stars_, evolve, upgrade);
    }

    /// <summary>The ground has the colour of the grade. Who is sealed belongs to no party and can't be locked.</summary>
    private void ShowSigns(UnitTable unit, int rank, bool isLocked, bool isSealed, bool isInParty)
    {
        var grade = PaletteColorConfig.GetCardTierBgColor(unit.Tier, unit.eSubType == Qel.Shared.SubType.Awake);
        grade_.Color = Color.Lerp(grade, Color.White, 0.3f);
        if (rank_.ShowIf(rank > 0)) rank_.Sprite = CommonSprites.GetHeroRankIconPanel(Math.Min(rank, Qel.Consts.HeroConst.MaxRank));
        party_.SetActive(isInParty && !isSealed);
        lock_.SetActive(isLocked && !isSealed);
        seal_.SetActive(isSealed);
    }
}
