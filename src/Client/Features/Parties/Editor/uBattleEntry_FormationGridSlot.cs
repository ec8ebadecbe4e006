using System.Numerics;
using DesignConfig;
using Host;
using static Kit;
using BattleEntry = QelNotify.Lobby.BattleEntry;

/// <summary>A member of the edited party, who stands on the field. While it is chosen, a button beside it takes it out.</summary>
[Template("uis/kor/lobby/battleformation_item_card")]
public partial class uBattleEntry_FormationGridSlot : QelScenelet, ILook, IPointerClick
{
    public enum SlotType { Hero, Spirit }

    private const float Width = 116, Height = 182, Feet = 28, SpiritWidth = 110, SpiritHeight = 160;

    /// <summary>The picture of a hero, with room for what he holds, and how far it reaches below his feet.</summary>
    private const float HeroPicture = 226, UnderHero = 25;

    /// <summary>How far a spirit's picture reaches below the stone: it hovers near enough to belong there.</summary>
    private const float UnderSpirit = 34;

    /// <summary>What can be touched of a hero: neighbours stand close.</summary>
    private const float TouchedWidth = 72, TouchedHeight = 129;
    private const float MinusSize = 42, Sign = 22;

    /// <summary>The plate at the foot of the stone.</summary>
    private const float LineWidth = LevelTag.Width + Sign + 4, LineHeight = LevelTag.Height, LifeHeight = 12, MostWidth = 168;

    /// <summary>How far below the soles the plate with level and health begins.</summary>
    private const float UnderSoles = 19;

    /// <summary>The lower side of the stone's picture.</summary>
    private const float StoneFoot = Feet - GroundSlots.Face - GroundSlots.Height / 2;

    [Ui] private UIRect touched_;
    [Ui] private Image figure_, stone_, grade_, rank_;
    [Ui] private LevelTag tag_;
    [Ui] private uHeroStatusGauge life_;
    [Ui] private uHeroDeadGrayScale grey_;
    [Ui] private SceneObject select_, minusObj_, plate_, leader_, party_, lock_, seal_, event_;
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
                touched.At(Alignment.LowerCenter, 0, Feet - UnderSoles, Width, TouchedHeight),
                Plate().As(out plate_).At(Alignment.LowerCenter, 0, -4, MostWidth, LifeHeight + LineHeight),
                IconButton("minus", OnRelease)
                    .Danger()
                    .As(out minusObj_)
                    .Hidden()
                    .At(Alignment.LowerCenter, LineWidth / 2, Feet - UnderSoles - MinusSize, MinusSize, MinusSize)
            )
            .Width(Width)
            .Height(Height);

        // What decides where somebody stands lies below his feet; whatever else marks him takes turns beside it.
        Box Plate() => Place(
            Row(
                    Widget(out tag_),
                    Place(
                            Picture("crown").Inside().As(out leader_),
                            Picture("gift").Inside().As(out event_),
                            Picture("mail").Inside().As(out seal_),
                            Picture("lock").Inside().As(out lock_),
                            Picture(out rank_, "medal").Inside(),
                            Picture("flag").Inside().As(out party_)
                        )
                        .As(out marks_)
                        .Size(Sign)
                )
                .Flush()
                .Center()
                .On("pill")
                .At(Alignment.UpperCenter, 0, -LifeHeight, LineWidth, LineHeight),
            Widget(out life_).At(Alignment.UpperCenter, 0, 0, LineWidth, LifeHeight)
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
        // A neighbour's plate may lie there.
        if (isSelected) UIBase.FindParentUI(Transform)!.BringForward(minusObj_);
    }

    public void SelectBg(bool isOn) => select_.SetActive(isOn);

    public void OnClick()
    {
        if (slotType_ == SlotType.Spirit) BattleEntry.OnSelectPartySpiritSlot(Id_);
        else BattleEntry.OnSelectPartyHeroSlot(Id_);
    }

    // A lesson clicks the light around his stone.
    void IPointerClick.OnPointerClick(PointerEvent e) => OnClick();

    public void OnRelease()
    {
        if (slotType_ == SlotType.Spirit) BattleEntry.OnSelectSpiritSlot(Id_);
        else BattleEntry.OnSelectHeroSlot(Id_);
    }

    private long ShowHero(long id)
    {
        if (Qel.Logics.Hero.instance.GetHero(id) is not { } hero) return 0;
        Looks.Show(figure_, PictureKinds.Fighter.Of("ready", hero.Skin));
        figure_.Rect.Hold(Alignment.LowerCenter, 0, Feet - UnderHero, HeroPicture, HeroPicture);
        tag_.LieOnPlate();
        tag_.Show(hero.UnitTable, hero.Level, hero.Evolve, hero.Upgrade);
        ShowSigns(hero.UnitTable, hero.Rank, hero.Lock, hero.Seal, isInParty: Qel.Logics.Party.instance.IsExistHero(id, false));
        leader_.SetActive(!hero.Seal && id == Qel.Logics.User.instance.LeaderHeroId);
        event_.SetActive(Qel.Logics.Event.instance.IsEventHeroBuff(hero.HeroUnit, false));
        marks_.Begin();
        life_.Init(id);
        grey_.Init(id, figure_.Transform);
        return id;
    }

    private long ShowSpirit(long id)
    {
        if (Qel.Logics.Spirit.instance.GetSpirit(id) is not { } spirit) return 0;
        Looks.Show(figure_, PictureKinds.Standing.Of(spirit.UnitSkinTable.Index));
        tag_.LieOnPlate();
        tag_.Show(spirit.UnitTable, 0, spirit.Evolve);
        ShowSigns(spirit.UnitTable, spirit.Rank, spirit.Lock, isSealed: false, isInParty: Qel.Logics.Party.instance.IsExistSpirit(id));
        leader_.SetActive(false);
        event_.SetActive(false);
        marks_.Begin();
        life_.DoEmpty();
        return id;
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
