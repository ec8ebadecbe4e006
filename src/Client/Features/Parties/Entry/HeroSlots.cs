using Host;
using Qel.Helpers;
using Qel.Objects;

/// <summary>Lies on a large card and fills it with a member of a party. A touch of a hero opens its details.</summary>
public class uBattleEntry_LargeHeroSlot : QelScenelet
{
    public enum SlotType { Hero, Spirit }

    private long Id_;
    private SlotType slotType_;

    private uItemCard itemSlot => GetComponent<uItemCard>()!;

    public static uBattleEntry_LargeHeroSlot Create(Transform parent) =>
        uItemCard.CreateUI(parent, uItemCard.Size.Large)!.SceneObject.GetOrAddComponent<uBattleEntry_LargeHeroSlot>();

    /// <summary>Tells the player when he waits in a room, which he would lose.</summary>
    public static bool RefusesDetails()
    {
        bool refused =
            PartyWidget.IsRoom(Qel.Logics.Dungeon.instance.BattleDungeonType)
            && Qel.Scene.SceneManager.instance
                is { currentScene.viewSystem.current: eMainViewType.FormationView or eMainViewType.BattleEntryView };
        if (refused) Dialog.Note(Texts.PartyIsGathered);
        return refused;
    }

    public void Init(long id, SlotType slotType)
    {
        if (slotType == SlotType.Spirit) SetSpirit(Qel.Logics.Spirit.instance.GetSpirit(id));
        else SetHero(Qel.Logics.Hero.instance.GetHero(id));
    }

    public void Init(Hero? hero) => SetHero(hero);

    public void SetHero(Hero? hero)
    {
        Take(hero?.HeroId, SlotType.Hero);
        if (hero is null) return;
        uItemCardFunc.InitFighter(itemSlot, hero);
        itemSlot.SetSeal(false);
    }

    public void SetSpirit(Spirit? spirit)
    {
        Take(spirit?.SpiritId, SlotType.Spirit);
        if (spirit is null) return;
        uItemCardFunc.InitSpirit(itemSlot, spirit);
        itemSlot.SetCreature(true);
    }

    private void Take(long? id, SlotType slotType)
    {
        (Id_, slotType_, itemSlot.onClick_) = (id ?? 0, slotType, OnClick);
        SceneObject.SetActive(id is not null);
    }

    public void OnClick()
    {
        if (slotType_ == SlotType.Hero && !RefusesDetails()) ContentHelper.OnHeroInfo(Id_);
    }
}
