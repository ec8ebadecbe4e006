/*
 * Fetches dungeon and chapter records, collects a chapter's star rewards and pushes quest
 * progress. The requests lie in the player block of ids, while the quest pushes, 412 and 413,
 * derive from PlayerNotification and await no answer.
 */
using Halvex;

namespace Qel.Shared;

[Message(238)] public partial class DungeonRecordsReq : Request;

[Message(239)] public partial class DungeonRecordsResp : Response
{
    public partial List<DungeonRecord>? Records { get; set; }
}

[Message(288)] public partial class ChapterRecordsReq : Request;

[Message(289)] public partial class ChapterRecordsResp : Response
{
    public partial List<ChapterRecord>? Records { get; set; }
}

[Message(290)] public partial class ChapterCompletionRewardReq : Request
{
    public partial int ChapterId { get; set; }
    /// <summary>
    /// ChapterRecord.Completion also knows 0, for nothing collected, but 0 is no reward to ask for.
    /// </summary>
    public partial byte Completion { get; set; } // the star reward wanted, 1 to 3
}

[Message(291)] public partial class ChapterCompletionRewardResp : Response
{
    /// <summary>
    /// Chapter and reward come back with the answer, so it can be matched without keeping the
    /// request.
    /// </summary>
    public partial int ChapterId { get; set; }
    public partial byte Completion { get; set; }
    public partial Rewards? Rewards { get; set; }
}

[Message(294)] public partial class ChapterRecordRefreshReq : Request
{
    public partial int ChapterId { get; set; }
}

[Message(295)] public partial class ChapterRecordRefreshResp : Response
{
    public partial ChapterRecord? ChapterRecord { get; set; }
}

[Message(412)] public partial class QuestCompleted : PlayerNotification;

[Message(413)] public partial class QuestProgressUpdated : PlayerNotification
{
    public partial int Index { get; set; } // the quest
    public partial int Count { get; set; }
}
