/*
 * Announces changes to the player's heroes over a single channel. Each static sender names its
 * kind and hands it with the hero's id to Tell, which fills TempInstance and broadcasts; OnReset
 * then empties it. One int, data, serves the kinds that need more than the id, so its meaning
 * depends on heroEventType, and isLock and SkillIndex are two ways of reading it.
 */
using Qel.Shared;
using QelMessenger;

namespace Qel.Events.Hero;

public enum HeroEventType
{
    None,
    AddHero,
    UpdateHero,
    EvolveHero,
    EquipItemHero,
    UnequipItemHero,
    UpgradeHero,
    LevelUpHero,
    SkillUpHero,
    ExpUpHero,
    RankUpHero,
    DeleteHero,
    LockHero,
    RankUpRewardHero,
    UnSealHero,
    SetLeader,
    AwakeHero,
    ChangeAwakeHeroModel,
}

/// <summary>Something has happened to one of the player's heroes.</summary>
public partial class HeroEvent : Messenger<HeroEvent>
{
    public HeroEventType heroEventType;
    public long heroId;
    public int data; // slot, skill or lock, as the kind has it

    /// <summary>
    /// Does not check the kind, so it has a meaning only for LockHero: OnLockHero(7, true) stores 1
    /// and reads back as true, but a skill index of 2 would read as true as well.
    /// </summary>
    public bool isLock { get => data > 0; set => data = value ? 1 : 0; }
    /// <summary>
    /// Gives -1 for each kind but SkillUpHero, since data may then be an item slot or a lock:
    /// OnSkillUpHero(7, 2) gives 2, OnLockHero(7, true) gives -1.
    /// </summary>
    public int SkillIndex => heroEventType == HeroEventType.SkillUpHero ? data : -1;

    public static void OnAddHero(long heroId) => Tell(HeroEventType.AddHero, heroId);
    public static void OnDeleteHero(long heroId) => Tell(HeroEventType.DeleteHero, heroId);
    public static void OnUpdateHero(long heroId) => Tell(HeroEventType.UpdateHero, heroId);
    public static void OnEvolveHero(long heroId) => Tell(HeroEventType.EvolveHero, heroId);
    public static void OnEquipItem(long heroId, ItemSubType slotType) => Tell(HeroEventType.EquipItemHero, heroId, (int)slotType);
    public static void OnUnequipItem(long heroId, ItemSubType slotType) => Tell(HeroEventType.UnequipItemHero, heroId, (int)slotType);
    public static void OnUpgradeHero(long heroId) => Tell(HeroEventType.UpgradeHero, heroId);
    public static void OnLevelUpHero(long heroId) => Tell(HeroEventType.LevelUpHero, heroId);
    public static void OnSkillUpHero(long heroId, int skillIndex) => Tell(HeroEventType.SkillUpHero, heroId, skillIndex);
    public static void OnExpUpHero(long heroId) => Tell(HeroEventType.ExpUpHero, heroId);
    public static void OnRankUpHero(long heroId) => Tell(HeroEventType.RankUpHero, heroId);
    public static void OnLockHero(long heroId, bool isLock) => Tell(HeroEventType.LockHero, heroId, isLock ? 1 : 0);
    public static void OnUnSealHero(long heroId) => Tell(HeroEventType.UnSealHero, heroId);
    public static void OnSetLeader(long heroId) => Tell(HeroEventType.SetLeader, heroId);
    public static void OnAwake(long heroId) => Tell(HeroEventType.AwakeHero, heroId);
    public static void OnChangeAwakeHeroModel(long heroId) => Tell(HeroEventType.ChangeAwakeHeroModel, heroId);

    /// <summary>
    /// Writes data even when the sender gives none, so that 0 replaces what a copy made inside a
    /// handler would bring along.
    /// </summary>
    private static void Tell(HeroEventType type, long heroId, int data = 0)
    {
        TempInstance.heroEventType = type;
        TempInstance.heroId = heroId;
        TempInstance.data = data;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        heroEventType = HeroEventType.None;
        heroId = 0;
        data = 0;
    }
}
