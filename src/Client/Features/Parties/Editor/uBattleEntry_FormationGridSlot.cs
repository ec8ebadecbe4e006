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

    /// <summary>A spirit hovers, but near enough to its stone to belong there.</summary>
    private const float UnderSpirit = 34;

    /// <summary>Neighbours stand close, and each is touched where he is seen.</summary>
    private const float TouchedWidth = 72, TouchedHeight = 138;
    private const float MinusSize = 42, Sign = 30;

    /// <summary>One line at the foot of the stone, as wide as what it says.</summary>
    private const float HeroLine = 96, SpiritLine = 70, LineHeight = 28, LifeHeight = 12, MostWidth = 168;

    /// <summary>Counted from the upper edge of the plate: his shoulder, and the rim of his stone.</summary>
    private static readonly Vector2 shoulder = new(58, 126), rim = new(58, 20);

    /// <summary>So far below the soles it begins.</summary>
    private const float UnderSoles = 19;

    /// <summary>The lower side of the stone's picture.</summary>
    private const float StoneFoot = Feet - GroundSlots.Face - GroundSlots.Height / 2;

    [Ui] private UIRect touched_;
    [Ui] private Image figure_, stone_, grade_, rank_, class_, star_;
    [Ui] private QelText level_, stars_;
    [Ui] private uHeroStatusGauge life_;
    [Ui] private uHeroDeadGrayScale grey_;
    [Ui] private SceneObject select_, minusObj_, plate_, leader_, party_, lock_, seal_, event_, ground_;
    [Ui] private SignsInTurn marks_;
    private SlotType slotType_;

    public long Id_ { get; private set; }

    Box ILook.Look()
    {
        var touched = new Box("itemSlot").As(out Image glass).As(out Button _).OnClick(OnClick).As(out touched_);
        glass.Color = Color.Clear;
        return Place(
                Ground("grade", "particle/glow", Color.White, 196, 92).As(out grade_),
                GroundSlots.Stone(out stone_).At(Alignment.LowerCenter, 0, StoneFoot, GroundSlots.Width, GroundSlots.Height),
                GroundSlots.Light().As(out select_).Hidden().At(Alignment.LowerCenter, 0, StoneFoot, GroundSlots.Width, GroundSlots.Height),
                Ground("shadow", "particle/blob", Theme.Ink with { A = 0.7f }, 76, 24),
                Picture(out figure_).As(out grey_).At(Alignment.LowerCenter, 0, Feet - UnderSpirit, SpiritWidth, SpiritHeight),
                touched.At(Alignment.LowerCenter, 0, 0, Width, TouchedHeight),
                Plate().As(out plate_).At(Alignment.LowerCenter, 0, -4, MostWidth, LifeHeight + LineHeight)
            )
            .Width(Width)
            .Height(Height);

        // What decides where somebody stands lies below his feet; whatever else marks him takes turns at the rim of his stone.
        Box Plate() => Place(
            Row(
                    Picture(out class_, "sword", 23),
                    Value(out level_).Sized(20f),
                    Picture(out star_, "star", 21),
                    Value(out stars_).Sized(20f)
                )
                .Gap(2)
                .Center()
                .On("pill")
                .Pad(5, 0)
                .As(out ground_)
                .At(Alignment.UpperCenter, 0, -LifeHeight, HeroLine, LineHeight),
            Place(
                    Mark(Picture("crown")).As(out leader_),
                    Mark(Picture("gift")).As(out event_),
                    Mark(Picture("mail")).As(out seal_),
                    Mark(Picture("lock")).As(out lock_),
                    Mark(Picture(out rank_, "medal")),
                    Mark(Picture("flag")).As(out party_)
                )
                .On("pill")
                .As(out marks_)
                .At(Alignment.UpperCenter, rim.X, rim.Y, Sign, Sign),
            Widget(out life_).At(Alignment.UpperCenter, 0, 0, HeroLine, LifeHeight),
            IconButton("minus", OnRelease)
                .Danger()
                .As(out minusObj_)
                .Hidden()
                .At(Alignment.UpperCenter, shoulder.X, shoulder.Y, MinusSize, MinusSize)
        );

        static Box Mark(Box sign) => sign.Inside(4, 4, 4, 4);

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
    /// <param name="place">Whose stone he stands on; see <see cref="GroundSlots"/>.</param>
    /// <param name="plates">Holds the plates of all who stand there.</param>
    public void Stand(Vector2 feet, int place, Transform plates, float scale = 1)
    {
        GroundSlots.Show(stone_, place);
        Transform.LocalScale = new(scale);
        touched_.Width = TouchedWidth / scale;
        var rect = SceneObject.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (feet, feet, new(0.5f, Feet / Height));
        (rect.SizeDelta, rect.AnchoredPosition) = (new(Width, Height), default);
        if (plate_.Transform.Parent != plates) plate_.Transform.SetParent(plates, keepWorldPlace: false);
        var plate = plate_.Rect;
        (plate.AnchorMin, plate.AnchorMax, plate.Pivot) = (feet, feet, new(0.5f, 1));
        (plate.SizeDelta, plate.AnchoredPosition) = (new(MostWidth, LifeHeight + LineHeight), new(0, LifeHeight - UnderSoles * scale));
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

    private void FitGround()
    {
        ground_.Rect.SizeDelta = new(slotType_ == SlotType.Spirit ? SpiritLine : HeroLine, LineHeight);
        marks_.Begin();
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
