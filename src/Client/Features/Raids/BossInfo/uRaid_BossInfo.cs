/*
 * Shows the bosses of one content beside a picture, a difficulty dropdown and a detail panel. The
 * window holds the content, boss and difficulty in its own fields; Init reads the starting values
 * from RaidInfoHelper, and the handlers change only those fields. A click on a slot is broadcast
 * as RaidBossInfoSlotClick, which the window hears while it is shown, and a new difficulty arrives
 * from the dropdown. Both paths end in Refresh, which redraws list, panel, picture and dropdown
 * from the fields, so these must be set before it runs.
 */
using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>Lets the player look through the bosses of a content. What he chooses here stays here.</summary>
[Template("uis/kor/lobby/popup_boss_info"), Window(eUIType.lobby_Raid_BossInfoPopup)]
public partial class uRaid_BossInfo : UIBase, ILook
{
    private const float BossSize = 320;

    [Ui] private uRaid_BossInfoList bossList_;
    [Ui] private uRaid_BossInfo_Raid infoRaid_;
    [Ui] private uRaid_BossInfo_Subjugation infoSubjugation_;
    [Ui] private Image selectBossImg_, place_;
    [Ui] private Dropdown dropdownDifficulty_;

    private DungeonType dungeonType_ = DungeonType.None;
    private int selectBossIndex_, selectDungeonDiff_;

    public uRaid_BossInfo() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() => Popup(PopupSize.Full, Title("title"), OnClose, Row(
        Widget(out bossList_).Width(290),
        Column(
            Place(Picture(out selectBossImg_, size: BossSize).At(Alignment.LowerCenter, 0, 0, BossSize, BossSize))
                .Before(out place_)
                .Grow(),
            Widget(out dropdownDifficulty_)).Width(270),
        Layers(Widget(out infoRaid_), Widget(out infoSubjugation_).Hidden()).Grow()).Height(540));

    public override IEnumerator OnOpenUI(object? param)
    {
        // A parameter that is missing or of another type gives None. The value must be in place
        // before OnShowUI, whose Init reads the boss and difficulty for it.
        dungeonType_ = param as DungeonType? ?? DungeonType.None;
        return base.OnOpenUI(param);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        // Paired with ListenNoMore in OnHideUI, so a hidden window does not answer slot clicks.
        Listen<RaidBossInfoSlotClick>(OnSelect);
        bossList_.Show();
        Init();
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        bossList_.Hide();
        base.OnHideUI();
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public void OnClose() => UIManager.CloseUI(this);

    public void Init()
    {
        (selectBossIndex_, selectDungeonDiff_) = (
            RaidInfoHelper.GetSelectedBossIndex(dungeonType_),
            RaidInfoHelper.GetSelectedDifficulty(dungeonType_)
        );
        // Exactly one of the two panels is visible: subjugation has its own, and every other
        // content uses the raid panel. Refresh makes the same choice when it fills them, so the
        // two tests must agree.
        infoRaid_.SceneObject.SetActive(dungeonType_ != DungeonType.Subjugation);
        infoSubjugation_.SceneObject.SetActive(dungeonType_ == DungeonType.Subjugation);
        Refresh();
    }

    public void Refresh()
    {
        int dungeon = RaidInfoHelper.GetDungeonIndex(dungeonType_, selectBossIndex_, selectDungeonDiff_);
        // The list gets the new selection too, because each slot compares its own boss with it to
        // draw the mark. This also rebuilds the list and scrolls it back to the top.
        bossList_.Init(dungeonType_, selectBossIndex_);
        if (dungeonType_ == DungeonType.Subjugation) infoSubjugation_.Refresh(selectBossIndex_, selectDungeonDiff_, dungeon);
        else infoRaid_.Init(dungeonType_, selectBossIndex_, selectDungeonDiff_, dungeon);
        SetBossInfo();
        BossColours.Show(place_, DungeonTable.GetData(dungeon));
        RefreshDropdown();
    }

    public void OnDifficulty(int difficulty)
    {
        // Choosing the current difficulty again would only rebuild everything and reset the
        // scroll.
        if (difficulty == selectDungeonDiff_) return;
        selectDungeonDiff_ = difficulty;
        Refresh();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        dropdownDifficulty_.OnValueChanged.Add(OnDifficulty);
    }

    private void SetBossInfo()
    {
        string folder = "", name = "";
        RaidInfoHelper.GetDungeonBgImagePath(dungeonType_, selectBossIndex_, ref folder, ref name);
        Icon?.GetIcon(folder, name, selectBossImg_);
    }

    private void RefreshDropdown()
    {
        // The options are indexes from 0, so a boss with three difficulties offers 0, 1 and 2, and
        // the dropdown's value is the difficulty itself.
        dropdownDifficulty_.SetOptions(
            Enumerable.Range(0, RaidInfoHelper.GetDungeonDifficultyCount(dungeonType_, selectBossIndex_)).Select(RaidBoss.DifficultyName)
        );
        // Follows SetOptions, so that the index refers to the new boss's options, and is set
        // silently so that it does not come back through OnDifficulty.
        dropdownDifficulty_.SetSilently(selectDungeonDiff_);
        // Every season of the world raid is fought at its first.
        dropdownDifficulty_.SceneObject.SetActive(dungeonType_ != DungeonType.WorldRaid);
    }

    private void OnSelect(RaidBossInfoSlotClick chosen)
    {
        selectBossIndex_ = chosen.selectBossIndex;
        // Bosses may differ in their number of difficulties, so the choice is lowered to the last
        // one the new boss has: with 4 chosen and three on offer, min(4, 3 - 1) gives 2. The boss
        // index must be set first, as the count is asked for it.
        selectDungeonDiff_ = Math.Min(selectDungeonDiff_, RaidInfoHelper.GetDungeonDifficultyCount(dungeonType_, selectBossIndex_) - 1);
        Refresh();
    }
}

public class uRaid_BossInfoList : uFrameListBase<uRaid_BossInfoSlot>, ILook
{
    private DungeonType dungeonType_ = DungeonType.None;
    private List<int> bossIndexList_ = [];
    private int selectBossIndex_ = -1;

    Box ILook.Look() => ListOf(out scrollRectEx_);

    public void Init(DungeonType dungeonType, int selectBossIndex)
    {
        (dungeonType_, selectBossIndex_) = (dungeonType, selectBossIndex);
        StartTask(RefreshScroll());
    }

    protected override void OnCallback_ScrollItemSetup(int index, uRaid_BossInfoSlot item)
    {
        // The scroll may ask for a row beyond the current list; such a row is left as it is.
        if (index < bossIndexList_.Count) item.Init(dungeonType_, bossIndexList_[index], selectBossIndex_);
    }

    /// <summary>
    /// Waits until the slots are made before touching the scroll. The content is read only after
    /// the wait, so a later Init in the meantime is the one that counts.
    /// </summary>
    private IEnumerator RefreshScroll()
    {
        while (!IsMakeListCompleted) yield return null;
        bossIndexList_ = RaidInfoHelper.GetBossTableList(dungeonType_);
        scroll_.Clear();
        scroll_.SetScrollSize(bossIndexList_.Count, false);
        scroll_.SetScrollPosition(0);
    }
}

[Template("uis/kor/lobby/popup_boss_infoslot")]
public partial class uRaid_BossInfoSlot : BossSlot, ILook
{
    private int bossIndex_ = -1, selectBossIndex_ = -1;

    Box ILook.Look() => Frame(OnClick).Height(80);

    public void Init(DungeonType dungeonType, int bossIndex, int selectBossIndex)
    {
        (bossIndex_, selectBossIndex_) = (bossIndex, selectBossIndex);
        ShowBoss(dungeonType, bossIndex);
        SetSelected(bossIndex == selectBossIndex);
    }

    public void OnClick()
    {
        // The boss already shown needs no broadcast, which would rebuild the window for nothing.
        if (bossIndex_ == selectBossIndex_) return;
        // One shared message object is refilled for each click, so a listener must take the index
        // at once and not keep the object.
        RaidBossInfoSlotClick.TempInstance.selectBossIndex = bossIndex_;
        RaidBossInfoSlotClick.TempInstance.BroadCast();
    }
}
