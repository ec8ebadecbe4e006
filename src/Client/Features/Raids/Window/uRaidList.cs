/*
 * Lists the bosses of a raid, guild raid or subjugation, or the zones of the tower, and marks the
 * chosen one. Init sets the type, RefreshScroll gathers the indices, and the scroll callback fills
 * a slot for each. A click sends a RaidLobbyEvent: the list stores the choice and sets the
 * difficulty, and the slots compare the index with their own. Tower and subjugation slots then
 * send the event of their content as well.
 */
using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using static Kit;

/// <summary>The bosses of a content, or the zones of the tower. It writes the player's choice into the logic that keeps it.</summary>
[Template("uis/kor/lobby/raid_list")]
public partial class uRaidList : uFrameListBase<uRaidList_Slot>, ILook
{
    public const float Width = 320;

    private DungeonType dungeonType_ = DungeonType.None;
    /// <summary>
    /// Table indices in row order: the place is the scroll row, the value is the boss or zone.
    /// </summary>
    private List<int> listIndex_ = [];

    Box ILook.Look() => ListOf(out scrollRectEx_).WithoutTray(6).Width(Width).Height(EntryPanels.Height);

    public override void Show()
    {
        base.Show();
        // Until Init names a type, RefreshScroll gives an empty list and a choice is stored
        // nowhere.
        dungeonType_ = DungeonType.None;
    }

    public void Init(DungeonType dungeonType)
    {
        dungeonType_ = dungeonType;
        RefreshScroll();
        if (dungeonType != DungeonType.Infinity) return;
        // A finished tower has no next zone.
        int zone = Dungeon.GetNextInfinityZoneIndex() is > 0 and var next ? next : listIndex_.LastOrDefault();
        // Stored before the events go out, so that listeners who read Dungeon find the new zone.
        Dungeon.instance.SelectInfinityZone = zone;
        RaidLobbyEvent.OnSelectRaidBoss(zone);
        InfinityEvent.OnSelectInfinity(zone);
        // An empty list gives zone 0, whose IndexOf is -1, and the coroutine then leaves the
        // position alone.
        StartTask(CoSetScrollPosition(listIndex_.IndexOf(zone)));
    }

    public void RefreshScroll()
    {
        listIndex_ = dungeonType_ switch
        {
            DungeonType.Raid or DungeonType.Guild_Raid => [.. IRaidLogic.Of(dungeonType_)!.BossKeys],
            DungeonType.Subjugation => RaidInfoHelper.GetBossTableList(dungeonType_),
            DungeonType.Infinity => uRaid_Infinity.Zones.ConvertAll(static zone => zone.Index),
            _ => [],
        };
        scroll_.Clear();
        scroll_.SetScrollSize(listIndex_.Count, false);
        // The tower is left out because CoSetScrollPosition moves it to the current zone.
        if (dungeonType_ != DungeonType.Infinity) scroll_.SetScrollPosition(0);
    }

    protected override void OnEnabled() => Listen<RaidLobbyEvent>(OnRaidLobbyEvent);

    protected override void OnDisabled() => ListenNoMore();

    /// <summary>
    /// Past the end the index is 0, and the slot hides itself if no row is found for it.
    /// </summary>
    protected override void OnCallback_ScrollItemSetup(int index, uRaidList_Slot item) =>
        item.Init(dungeonType_, listIndex_.ElementAtOrDefault(index));

    /// <summary>
    /// Init may have run before the slots were made, so the rows are filled again now.
    /// </summary>
    protected override void OnMakeSlotComplete() => RefreshScroll();

    private IEnumerator CoSetScrollPosition(int index)
    {
        // Waits one frame at least, even if the slots are ready, and then until they are.
        do yield return null;
        while (!IsMakeListCompleted);
        if (index >= 0) scroll_.SetScrollPosition(index);
        scroll_.Refresh();
    }

    private void OnRaidLobbyEvent(RaidLobbyEvent chosen)
    {
        // Where a content has a raid logic, that keeps the choice; otherwise Dungeon does. With no
        // matching type the method leaves before it touches the difficulty.
        if (IRaidLogic.Of(dungeonType_) is { } logic) logic.SelectBoss(chosen.BossIndex);
        else if (dungeonType_ == DungeonType.Subjugation) Dungeon.instance.SelectSubjugation = chosen.BossIndex;
        else if (dungeonType_ == DungeonType.Infinity) Dungeon.instance.SelectInfinityZone = chosen.BossIndex;
        else return;
        // Comes after the choice is stored. The tower is put at 0, the others at the difficulty
        // selected for their type.
        DungeonDifficulty.SetDifficulty(
            dungeonType_,
            dungeonType_ == DungeonType.Infinity ? 0 : RaidInfoHelper.GetSelectedDifficulty(dungeonType_)
        );
    }
}

[Template("uis/kor/lobby/raid_slot")]
public partial class uRaidList_Slot : BossSlot, ILook
{
    [Ui] private SceneObject clearObj_;

    private DungeonType dungeonType_;
    private int bossIndex_;

    protected override GlintManager.eEffectTag? SelectEffect => GlintManager.eEffectTag.RaidSlot_Select_Jpn;

    Box ILook.Look() => Frame(OnSelectRaid, Picture("check", 34).As(out clearObj_));

    public void Init(DungeonType type, int bossIndex)
    {
        (dungeonType_, bossIndex_) = (type, bossIndex);
        var logic = IRaidLogic.Of(type);
        // Finds the table row for the type. A missing logic and a missing boss both end as 0,
        // which hides the slot.
        int row = type switch
        {
            DungeonType.Subjugation => SubjugationTable.GetData(bossIndex).Index,
            DungeonType.Infinity => ChapterTable.GetData(bossIndex).Index,
            _ => logic?.GetBossRaidTable(bossIndex)?.Index ?? 0,
        };
        SceneObject.SetActive(row > 0);
        if (row < 1) return;
        // A tower zone takes its texts and picture from its chapter, not from a boss.
        if (type == DungeonType.Infinity)
        {
            var zone = ChapterTable.GetData(row);
            SetBossTitleName(titleIndex: zone.ChapterDesc, nameIndex: zone.ChapterName);
            SetBossImage(zone.IconFolder, zone.Icon);
        }
        else
        {
            ShowBoss(type, row);
        }
        // If the next zone is 5, zone 4 is greyed and ticked, while zone 5 is not.
        bool isCleared = type == DungeonType.Infinity && bossIndex < Dungeon.GetNextInfinityZoneIndex();
        background_.Grey = isCleared ? 1 : 0;
        clearObj_.SetActive(isCleared);
        // Reads the stored choice, because a slot filled during scrolling may have missed the
        // event that made it.
        SetSelected(
            bossIndex
                == (
                    logic?.SelectedBoss
                    ?? (type == DungeonType.Infinity ? Dungeon.instance.SelectInfinityZone : Dungeon.instance.SelectSubjugation)
                )
        );
    }

    public void OnSelectRaid()
    {
        // This event goes first, as it is the one by which the list stores the choice.
        RaidLobbyEvent.OnSelectRaidBoss(bossIndex_);
        if (dungeonType_ == DungeonType.Infinity) InfinityEvent.OnSelectInfinity(bossIndex_);
        else if (dungeonType_ == DungeonType.Subjugation) SubjugationEvent.OnSelectSubjugation(bossIndex_);
    }

    protected override void OnEnabled() => Listen<RaidLobbyEvent>(OnRaidLobbyEvent);

    private void OnRaidLobbyEvent(RaidLobbyEvent chosen) => SetSelected(chosen.BossIndex == bossIndex_);
}
