using Halvex;
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>The stars of a chapter as a bar, with the three rewards along it.</summary>
public class uChapterCollection : Host.Component, ILook
{
    [Ui] private QelText collectCount_;
    [Ui] private UIProgressbar progressbar_;
    [Ui] private List<uChapterCollection_RewardSlot> rewardSlots_;

    private SessionClient? link;
    private int chapterIndex_;

    private ChapterRecord Record => Dungeon.instance.GetChapterRecord(chapterIndex_) ?? new();

    Box ILook.Look()
    {
        var track = new Box("track").Grow().Height(86).Over(Gauge(out progressbar_).Height(20));
        foreach (var slot in Several(out rewardSlots_, 3)) slot.Element.Put(track.Element, new System.Numerics.Vector2(.5f), 70, 90);
        return Row(Column(Picture("star", 40), Value(out collectCount_)).Tight().Center().Width(80), track, new Box("end").Width(30))
            .On("bar")
            .Pad(18, 12);
    }

    protected override void OnEnabled()
    {
        link = NetDevice.instance == null ? null : NetDevice.instance.SessionClient;
        link?.Bind(new ChapterRecordRefreshResp(), OnChapterRecordRefreshResp);
    }

    protected override void OnDisabled() => link?.Unbind(new ChapterRecordRefreshResp(), OnChapterRecordRefreshResp);

    /// <summary>Only here is the server asked to count again, so an answer that is still too low starts no circle.</summary>
    public void Init(int chapterIndex)
    {
        chapterIndex_ = chapterIndex;
        Draw();
        Dungeon.CheckChapterRecord(chapterIndex);
    }

    public void OnChapterRecordRefreshResp(ChapterRecordRefreshResp answer)
    {
        if (answer.ChapterRecord is not { } counted || counted.ChapterId != chapterIndex_) return;
        Dungeon.instance.UpdateChapterRecord(counted.ChapterId, counted.Stars);
        Draw();
    }

    public void OnReward(int index)
    {
        var (_, item, count) = ChapterTable.GetData(chapterIndex_).StarRewards()[index];
        if (!DungeonRules.IsNextReward(Record, index + 1))
            ItemHelper.OnItemTooltip(item, false);
        else if (Fits(item, count))
            Coroutine.Start(task => ProtocolLobby.ChapterCompletionRewardReq(task, chapterIndex_, (byte)(index + 1), Draw));
    }

    /// <summary>Tells the player when he couldn't carry it.</summary>
    internal static bool Fits(int item, int count)
    {
        if (!Qel.Logics.User.instance.CheckResourceMax(item, count)) return true;
        Dialog.Note(
            string.Format(Texts.CannotCarryMore.zorSystemString(), ItemTable.GetData(item).ItemName.zorLevelString())
        );
        return false;
    }

    private void Draw()
    {
        var steps = ChapterTable.GetData(chapterIndex_).StarRewards();
        int most = Math.Max(1, steps[^1].Stars), gathered = Math.Min(Record.Stars, most);
        collectCount_.text = $"{gathered}/{most}";
        progressbar_.Value = (float)gathered / most;
        foreach (var (number, (stars, item, count)) in steps.Index())
            rewardSlots_[number]
                .Init(new(ItemTable.table_.FindData(item), count), gathered, stars, most, Record.Completion, number, OnReward);
    }
}
