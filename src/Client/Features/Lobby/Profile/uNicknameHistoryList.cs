using Host;
using Qel;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>The names that a player has had.</summary>
[Template("uis/kor/common/nicknamehistorylist")]
public partial class uNicknameHistoryList : uFrameListBase<uNicknameHistorySlot>, ILook
{
    private const int ChangedOn = 911;

    // The list is made before the dialog has its width.
    private const float ListWidth = 550, ListHeight = 266;

    private readonly List<NameChangeInfo> logList_ = [];

    public void Init(long userId) => ClientCoroutine.Start(ProtocolLobby.GetNicknameHistory, userId, OnNameChangeLogList);

    public void OnNameChangeLogList(NameChangeLogResp answer)
    {
        logList_.Clear();
        // The first name isn't a change.
        logList_.AddRange((answer.LogList ?? []).Where(static entry =>
            entry.NameChangeType is NameChangeType.NicknameChangeItem or NameChangeType.GMChange));
        Refresh();
    }

    public override void Refresh()
    {
        scroll_.Clear();
        scroll_.SetScrollSize(Math.Max(1, logList_.Count), false);
        scroll_.SetScrollPosition(0);
        scrollRectEx_.Enabled = true;
    }

    protected override void OnCallback_ScrollItemSetup(int index, uNicknameHistorySlot item)
    {
        if (logList_.ElementAtOrDefault(index) is { } entry)
            item.SetNicknameHistory(string.Format(ChangedOn.zorSystemString(), TimeHelper.GetDayText(entry.RegDate)), entry.NewName);
        else item.SetDefault();
        item.ShowAge(isNewest: logList_.Count == 0 || logList_.Max(static known => known.RegDate) == logList_[index].RegDate);
    }

    Box ILook.Look()
    {
        var page = Row(ListOf(out scrollRectEx_).Grow()).On("paper").Pad(18, 12).Width(ListWidth).Height(ListHeight);
        scrollRectEx_.GetComponent<Image>()!.Color = Color.Clear;
        // Who keeps the book of names.
        return Row(StepsOut("hall_ink", "m_mage_dark_304", 222, ListHeight, 392), page).Gap(16);
    }
}
