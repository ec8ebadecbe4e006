/*
 * Builds the unfolding list of chances from the messages that the slots broadcast, and holds the
 * state of what is open. A Large message picks a ProbabilityTable row and loads its boxes, a
 * Medium one opens or closes a box, a Small one a group. OpenBox gathers the rewards of a box into
 * groups, and SetList then redraws the rows from the selected fields. A change to what is open
 * therefore has to go through these fields and SetList, not through the rows.
 */
using Host;
using Qel.Shared;
using QelNotify;
using static Kit;

/// <summary>The boxes of one summon. The open box lists its groups, and the open group what is in it.</summary>
public class uPercent_Popup_List : QelScenelet, ILook
{
    /// <summary>
    /// None stands for nothing selected, and also for the key of rewards that GroupOf wants left
    /// out.
    /// </summary>
    private const int None = -1, AwakeningTier = 6;

    [Ui] private ScrollRectEx view_;

    /// <summary>Hears of the best that the open box can bring.</summary>
    public Action<ListGroupType, int>? Presented { get; set; }

    private readonly List<uPercent_Popup_Medium_Slot> listMediumSlots_ = [];
    private readonly List<uPercent_Popup_Small_Slot> listSmallSlots_ = [];
    private readonly List<uPercent_Popup_Unit_Slot> listUnitSlots_ = [];
    private List<MediumSlotData> listMedidumSlotData_ = [];
    /// <summary>
    /// Groups of the open box, highest key first; empty while no box is open.
    /// </summary>
    private List<IGrouping<int, Qel.Objects.RandomBoxReward>> dicRewards_ = [];
    private ListGroupType selectedGroupType_;
    /// <summary>
    /// Three different measures: an index of ProbabilityTable, a position in listMedidumSlotData_,
    /// and a key from GroupOf.
    /// </summary>
    private int selectedLargeIndex_ = None, selectedMediumGroup_ = None, selectedSmallGroup_ = None;

    private sealed record MediumSlotData(int IndexRandomBox, int IndexTitleString);

    /// <summary>How far the edges of lines reach over these.</summary>
    private const float Rim = 5;

    Box ILook.Look()
    {
        var list = Column(Scroll(out view_)).On("inset").Pad(8);
        var lines = view_.Content!.GetComponent<ColumnLayout>()!;
        (lines.Padding, lines.Spacing) = (new(Rim, Rim, Rim, Rim), Rim);
        return list;
    }

    protected override void OnEnabled() => Listen<PercentPopup_Slot>(OnNotify_PercentPopup_Slot);
    protected override void OnDisabled() => ListenNoMore();

    /// <summary>
    /// Forgetting the large index lets the same row count as new when the popup is shown again.
    /// </summary>
    public void Init() =>
        (selectedGroupType_, selectedLargeIndex_, selectedMediumGroup_, selectedSmallGroup_) = (ListGroupType.None, None, None, None);

    private void OnNotify_PercentPopup_Slot(PercentPopup_Slot message)
    {
        int index = message.Index;
        switch (message.Level)
        {
            // A repeat of the current index falls to default, so what the player unfolded stays.
            // BoxesOf also sets selectedGroupType_, which OpenBox needs, so it must run first.
            case PercentPopup_Slot.SlotLevel.Large when index != selectedLargeIndex_:
                (selectedLargeIndex_, listMedidumSlotData_, view_.VerticalPosition) = (index, BoxesOf(index), 1);
                if (listMedidumSlotData_.Count == 0)
                    QelDebug.LogError($"List of medium slot data is empty (ProbabilityTable Index: {index})");
                OpenBox(0);
                break;
            // OpenBox(None) closes: no entry is at position -1, so the groups stay empty.
            case PercentPopup_Slot.SlotLevel.Medium: OpenBox(index == selectedMediumGroup_ ? None : index); break;
            case PercentPopup_Slot.SlotLevel.Small: selectedSmallGroup_ = index == selectedSmallGroup_ ? None : index; break;
            default: return;
        }
        SetList();
    }

    private List<MediumSlotData> BoxesOf(int index)
    {
        if (ProbabilityTable.table_.FindData(index) is not { TabNum: > 0 } row) return [];
        if (!Enum.TryParse(row.ListGroupType, out selectedGroupType_))
        {
            QelDebug.LogError($"Parsing failed (Qel.Shared.ListGroupType: {row.ListGroupType})");
            return [];
        }
        List<MediumSlotData> boxes =
        [
            new(row.SecondGroup1, row.SecondGroupTitle1),
            new(row.SecondGroup2, row.SecondGroupTitle2),
            new(row.SecondGroup3, row.SecondGroupTitle3),
        ];
        // Positions count after this filter: SecondGroup values 501, 0, 503 give two boxes, at 0
        // and 1.
        return boxes.FindAll(static box => box.IndexRandomBox > 0);
    }

    /// <summary>Opens a box with its best group unfolded.</summary>
    private void OpenBox(int position)
    {
        (selectedMediumGroup_, dicRewards_) = (position, []);
        if (listMedidumSlotData_.ElementAtOrDefault(position) is not { } entry) return;
        if (RandomBoxTable.table_.FindData(entry.IndexRandomBox) is not { } box)
            QelDebug.LogError($"Cannot find RandomBoxTable (Index: {entry.IndexRandomBox})");
        else
            dicRewards_ =
            [
                .. ItemHelper
                    .GetRandomBoxRewards(box, true)
                    .GroupBy(GroupOf)
                    .Where(static group => group.Key != None)
                    .OrderByDescending(static group => group.Key),
            ];
        // The keys run downwards, so the first is the highest; None if the box gave no groups.
        selectedSmallGroup_ = dicRewards_.FirstOrDefault()?.Key ?? None;
        if (dicRewards_ is [var best, ..]) Presented?.Invoke(selectedGroupType_, best.First().TableIndex);
    }

    private int GroupOf(Qel.Objects.RandomBoxReward reward)
    {
        if (selectedGroupType_ == ListGroupType.Equip) return PieceOf(reward)?.ItemGrade ?? None;
        if (selectedGroupType_ == ListGroupType.Item) return ItemTable.table_.FindData(reward.TableIndex) is null ? None : 0;
        if (selectedGroupType_ != ListGroupType.Hero || UnitTable.table_.FindData(reward.TableIndex) is not { } unit) return None;
        // Below tier 6 SubType is set to 1, so tier 5 heroes with SubTypes 2 and 3 share one key;
        // from 6 on the unit's own SubType goes into the key.
        return new HeroTierKey { Tier = (sbyte)unit.Tier, SubType = (sbyte)(unit.Tier >= AwakeningTier ? unit.SubType : 1) }.TierKey;
    }

    private static EquipItemTable? PieceOf(Qel.Objects.RandomBoxReward reward) =>
        ItemTable.table_.FindData(reward.TableIndex) is { } item ? ItemRules.EquipRowOf(item) : null;

    private void SetList()
    {
        listMediumSlots_.HideAll();
        listSmallSlots_.HideAll();
        listUnitSlots_.HideAll();
        for (int box = 0; box < listMedidumSlotData_.Count; box++)
        {
            Next(listMediumSlots_, box).Init(box, listMedidumSlotData_[box].IndexTitleString, box == selectedMediumGroup_);
            if (box != selectedMediumGroup_) continue;
            foreach (var (at, group) in dicRewards_.Index())
            {
                Next(listSmallSlots_, at)
                    .Init(selectedGroupType_, group.Key, group.Sum(static reward => reward.probability), group.Key == selectedSmallGroup_);
                if (group.Key != selectedSmallGroup_) continue;
                // PieceOf can't be null here, as GroupOf gave such rewards the key None and
                // OpenBox dropped them. Heroes and items keep the order in which the box gave
                // them.
                IEnumerable<Qel.Objects.RandomBoxReward> rewards = selectedGroupType_ != ListGroupType.Equip ? group
                    : group.OrderByDescending(static reward => PieceOf(reward)!.ItemTier).ThenBy(static reward => reward.TableIndex);
                foreach (var (line, reward) in rewards.Index())
                    Next(listUnitSlots_, line).Init(selectedGroupType_, reward);
            }
        }
    }

    private T Next<T>(List<T> pool, int index) where T : Component
    {
        var row = pool.Pooled(index, view_.Content!);
        // The three pools share one parent, so each row moves to the end as it is taken. That
        // gives box, group, units, next group, next box, whatever order the rows were made in.
        row.Transform.SetAsLastSibling();
        return row;
    }
}
