/*
 * Announces choices in the infinity, subjugation and raid screens, and changes in the world raid.
 * InfinityEvent and SubjugationEvent have senders that store one index and broadcast it; the
 * classes with a value but no sender are filled through TempInstance by the caller. Values are
 * reset once the handlers have run, so a handler cannot come back to the message for them later.
 */
using QelMessenger;

namespace QelNotify.Lobby;

public class InfinityEvent : Messenger<InfinityEvent>
{
    public int chapterIndex_;

    public int ChapterIndex => chapterIndex_;

    public static void OnSelectInfinity(int chapterIndex)
    {
        TempInstance.chapterIndex_ = chapterIndex;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => chapterIndex_ = 0;
}

public class SubjugationEvent : Messenger<SubjugationEvent>
{
    public int subjugationIndex_;

    public int SubjugationIndex => subjugationIndex_;

    public static void OnSelectSubjugation(int subjugationIndex)
    {
        TempInstance.subjugationIndex_ = subjugationIndex;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => subjugationIndex_ = 0;
}

public class RaidBossInfoSlotClick : Messenger<RaidBossInfoSlotClick>
{
    /// <summary>
    /// -1 means that no boss is chosen.
    /// </summary>
    public int selectBossIndex = -1;

    protected override void OnReset() => selectBossIndex = -1;
}

/// <summary>The list of invitations may be fetched again.</summary>
public class InviteRenewalButtonUpdate : Messenger<InviteRenewalButtonUpdate>;

public class WorldRaidSeasonInfo : Messenger<WorldRaidSeasonInfo>
{
    public enum SeasonType { None, Start, End }

    public SeasonType eSeasonType;

    protected override void OnReset() => eSeasonType = SeasonType.None;
}

/// <summary>The world raid's decks stand in another order than the screen shows.</summary>
public class WorldRaidDecksChanged : Messenger<WorldRaidDecksChanged>;
