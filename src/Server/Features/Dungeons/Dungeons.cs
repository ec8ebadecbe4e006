/*
 * Answers requests about a player's cleared stages and chapters, and pays the chapters' completion
 * rewards. The state lives in one saved DungeonProgress per player, which the extension members on
 * Player read and change. RecordWin is the way in for a win: it updates the stage's record first,
 * then the progress marks on the user, and for story stages recounts the chapter last.
 */
namespace Server.Features;

/// <summary>The stages that the player has cleared, and the stars of their chapters.</summary>
internal sealed class Dungeons : Feature
{
    protected override void Open()
    {
        On<DungeonRecordsReq>((player, _) => new DungeonRecordsResp { Records = player.Dungeons });
        On<ChapterRecordsReq>((player, _) => new ChapterRecordsResp { Records = player.Chapters });
        On<ChapterRecordRefreshReq>((player, request) =>
        {
            // CountChapter adds a missing chapter record, so this check keeps a request from
            // creating one for an id the player has not got.
            Require(player.Chapters.Exists(chapter => chapter.ChapterId == request.ChapterId), ResultCode.NotFoundKey);
            return new ChapterRecordRefreshResp { ChapterRecord = player.CountChapter(request.ChapterId) };
        });
        On<ChapterCompletionRewardReq>(Claim);
    }

    private static ChapterCompletionRewardResp Claim(Player player, ChapterCompletionRewardReq request)
    {
        var chapter = player.Chapters.Find(record => record.ChapterId == request.ChapterId) ?? throw Refuse(ResultCode.NotFoundKey);
        // Completion counts the rewards already taken, so an equal or lower number has been paid
        // before.
        Require(request.Completion > chapter.Completion, ResultCode.ProcessedAlready);
        Require(DungeonRules.IsNextReward(chapter, request.Completion), ResultCode.IllegalCondition);
        // The count before the increment is the index of the next reward: at 0 the first entry is
        // paid and Completion becomes 1, which the response then reports.
        var (_, item, count) = ChapterTable.GetData(chapter.ChapterId).StarRewards()[chapter.Completion++];
        return new() { ChapterId = chapter.ChapterId, Completion = chapter.Completion, Rewards = player.Grant(item, count, Reason.ChapterInitialClearReward) };
    }
}

[Saved("dungeons")]
internal sealed class DungeonProgress
{
    public List<DungeonRecord> Records { get; set; } = [];
    public List<ChapterRecord> Chapters { get; set; } = [];
}

internal static class PlayerDungeons
{
    extension(Player player)
    {
        public List<DungeonRecord> Dungeons => player.Own<DungeonProgress>().Records;

        public List<ChapterRecord> Chapters => player.Own<DungeonProgress>().Chapters;

        public DungeonRecord? RecordOf(int stage) => player.Dungeons.Find(record => record.DungeonId == stage);

        // A stage without a record and one with a Clearance of 0 both count as not cleared.
        public bool HasCleared(int stage) => player.RecordOf(stage) is { Clearance: > 0 };

        // One open row for the contents is enough. A negative NeedDungeon asks for no stage, and
        // contents without a row stay closed.
        public bool HasReached(TownContents contents) =>
            TownContentsTable.table_.Values.Any(row => row.eTownContents == contents && row.OpenFlag && (row.NeedDungeon < 0 || player.HasCleared(row.NeedDungeon)));

        /// <summary>Saves a win; also how far the player has come, and for the story the chapter's stars. Gives the stars that are new.</summary>
        public int RecordWin(DungeonTable stage, int stars)
        {
            if (player.RecordOf(stage.Index) is not { } record) player.Dungeons.Add(record = new() { DungeonId = stage.Index });
            int gained = record.AddWin(stars);
            // Math.Max keeps a repeated lower floor from pulling the mark back; Tower derives the
            // next floor from it.
            if (stage.eDungeonType == DungeonType.Infinity) player.User.LastPlayInfinityId = Math.Max(player.User.LastPlayInfinityId, stage.Index);
            // Episode and stage are set together, so that the pair keeps matching.
            if (stage.Index > player.User.BreakinTimeDif && EntryRules.OpenEpisodes.FirstOrDefault(row => row.Stages().Contains(stage.Index)) is { } episode)
                (player.User.BreakinTimeEpisode, player.User.BreakinTimeDif) = (episode.Index, stage.Index);
            if (stage.eDungeonType != DungeonType.Normal) return gained;
            player.CountChapter(Common.GetChapterTableIndex(stage.Index));
            var (user, world) = (player.User, Common.GetDungeonWorld(stage.Index));
            if (world == 1) user.AdvDungeonId = Math.Max(user.AdvDungeonId, stage.Index);
            else if (world == 2) user.AdvDungeonChapter = Math.Max(user.AdvDungeonChapter, stage.Index);
            else if (world == 3) user.AdvDungeonId3 = Math.Max(user.AdvDungeonId3, stage.Index);
            return gained;
        }

        public ChapterRecord CountChapter(int chapter)
        {
            if (player.Chapters.Find(record => record.ChapterId == chapter) is not { } counted) player.Chapters.Add(counted = new() { ChapterId = chapter });
            // Stars are counted afresh from the stage records rather than added up, so a repeated
            // call gives the same number.
            counted.Stars = DungeonRules.CountStars(chapter, player.RecordOf);
            return counted;
        }
    }
}
