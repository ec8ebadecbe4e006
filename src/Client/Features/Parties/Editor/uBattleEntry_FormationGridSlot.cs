using System.Numerics;
using Host;
using static Kit;
using BattleEntry = QelNotify.Lobby.BattleEntry;

/// <summary>A member of the edited party, who stands on the field. While it is chosen, a button beside it takes it out.</summary>
[Template("uis/kor/lobby/battleformation_item_card")]
public partial class uBattleEntry_FormationGridSlot : QelScenelet, ILook
{
    public enum SlotType { Hero, Spirit }

    private const float Width = 116, Height = 182, Feet = 28, FigureWidth = 110, FigureHeight = 160;

    /// <summary>Neighbours stand close, and each is touched where he is seen.</summary>
    private const float TouchedWidth = 66, TouchedHeight = 158;
    private const float MinusSize = 30;

    [Ui] private Image figure_;
    [Ui] private LevelTag tag_;
    [Ui] private SceneObject select_, minusObj_, leader_, event_;
    private SlotType slotType_;

    public long Id_ { get; private set; }

    Box ILook.Look()
    {
        var touched = new Box("itemSlot").As(out Image glass).As(out Button _).OnClick(OnClick);
        glass.Color = Color.Clear;
        return Place(
                Ground("shadow", "particle/blob", Theme.Ink with { A = 0.6f }, 92, 26),
                Ground("chosen", "particle/glow", Theme.Gold, 150, 64).As(out select_).Hidden(),
                Picture(out figure_).At(Alignment.LowerCenter, 0, Feet, FigureWidth, FigureHeight),
                touched.At(Alignment.LowerCenter, 0, 0, TouchedWidth, TouchedHeight),
                Widget(out tag_).At(Alignment.LowerCenter, 0, -4, LevelTag.Width, LevelTag.Height),
                IconButton("minus", OnRelease).Danger().As(out minusObj_).Hidden().At(Alignment.UpperRight, 14, 8, MinusSize, MinusSize),
                Picture("crown", 24).As(out leader_).At(Alignment.LowerLeft, 4, 22, 24, 24),
                Picture("gift", 24).As(out event_).At(Alignment.LowerRight, -4, 22, 24, 24)
            )
            .Width(Width)
            .Height(Height);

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
        tag_.SceneObject.SetActive(Id_ > 0);
        SetSelected(false);
    }

    /// <param name="feet">As shares of the line's width and height, from below.</param>
    /// <param name="plates">Holds the plates of all who stand there.</param>
    public void Stand(Vector2 feet, Transform plates, float scale = 1)
    {
        Transform.LocalScale = new(scale);
        var rect = SceneObject.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (feet, feet, new(0.5f, Feet / Height));
        (rect.SizeDelta, rect.AnchoredPosition) = (new(Width, Height), default);
        if (tag_.Transform.Parent != plates) tag_.Transform.SetParent(plates, keepWorldPlace: false);
        var tag = tag_.SceneObject.Rect;
        (tag.AnchorMin, tag.AnchorMax, tag.Pivot) = (feet, feet, new(0.5f, 0));
        (tag.SizeDelta, tag.AnchoredPosition) = (new(LevelTag.Width, LevelTag.Height), new(0, -4 - Feet));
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
        Looks.Show(figure_, IconAtlases.Standing(hero.Skin));
        tag_.Show(hero.UnitTable, hero.Level, hero.Evolve, hero.Upgrade);
        leader_.SetActive(id == Qel.Logics.User.instance.LeaderHeroId);
        event_.SetActive(Qel.Logics.Event.instance.IsEventHeroBuff(hero.HeroUnit, false));
        return id;
    }

    private long ShowSpirit(long id)
    {
        if (Qel.Logics.Spirit.instance.GetSpirit(id) is not { } spirit) return 0;
        Looks.Show(figure_, IconAtlases.Standing(spirit.UnitSkinTable.Index));
        tag_.Show(spirit.UnitTable, 0, spirit.Evolve);
        leader_.SetActive(false);
        event_.SetActive(false);
        return id;
    }
}
