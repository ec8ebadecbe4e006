/*
 * Carries the use of level-up items on a hero from the sender to the listeners. The fields are
 * private and read through properties, so handlers can't alter the shared message;
 * OnLevelupItemEvent fills all of them and then broadcasts, which leaves nothing over from an
 * earlier event.
 */
using QelMessenger;

namespace Qel.Events.Item;

public enum LevelupItemEventType { None, HeroLevelupItem_Use, HeroLevelupItem_DummyProcess, HeroLevelupItem_UseResult }

/// <summary>A hero gains levels by items.</summary>
public partial class LevelupItemEvent : Messenger<LevelupItemEvent>
{
    private LevelupItemEventType eventType_;
    private long heroId_;
    private long gainExp_;
    private int levelup_;
    private int levelupItem_;
    private int count_;

    public LevelupItemEventType EventType => eventType_;
    public long HeroId => heroId_;
    public long GainExp => gainExp_;
    public int Levelup => levelup_;
    public int LevelupItem => levelupItem_;
    public int Count => count_;

    /// <summary>What the use will bring, before the server has answered.</summary>
    public static void OnHeroLevelupItem_DummyProcess(long heroId, int levelup, long gainExp, int itemIndex, int count) =>
        OnLevelupItemEvent(LevelupItemEventType.HeroLevelupItem_DummyProcess, heroId, gainExp, levelup, itemIndex, count);

    /// <summary>
    /// Takes gainExp before levelup, while OnHeroLevelupItem_DummyProcess takes them the other way
    /// round. The last three arguments are all int, so levelup, levelupItem and count can be
    /// swapped without the compiler noticing.
    /// </summary>
    public static void OnLevelupItemEvent(
        LevelupItemEventType eventType,
        long heroId,
        long gainExp,
        int levelup,
        int levelupItem,
        int count
    )
    {
        TempInstance.eventType_ = eventType;
        TempInstance.heroId_ = heroId;
        TempInstance.gainExp_ = gainExp;
        TempInstance.levelup_ = levelup;
        TempInstance.levelupItem_ = levelupItem;
        TempInstance.count_ = count;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        eventType_ = LevelupItemEventType.None;
        heroId_ = gainExp_ = 0;
        levelup_ = levelupItem_ = count_ = 0;
    }
}
