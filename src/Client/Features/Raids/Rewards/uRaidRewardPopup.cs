/*
 * Shows what one reward box can hold. OnOpenUI takes a Param, fills the texts and the picture and
 * hands the item index to one of two lists; OnShowUI then reveals that same list. The two steps
 * are tied by dungeonType_: a world raid has its own list, and the other types share the ordinary
 * one.
 */
using System.Collections;
using Host;
using Qel.Shared;
using static Kit;

/// <summary>What a reward box can hold.</summary>
[Template("uis/kor/lobby/raid_reward_popup"), Window(eUIType.lobby_RaidRewardPopup)]
public partial class uRaidRewardPopup : UIBase, ILook
{
    [Ui] private QelText title_, desc_;
    [Ui] private Image box_, place_;
    [Ui] private uRaidRewardList list_;
    [Ui] private uWorldRaidRewardList worldRaidList_;

    private const float BoxSize = 262, StageHeight = 314;

    private DungeonType dungeonType_ = DungeonType.None;

    public uRaidRewardPopup() => layer_ = eUILayer.layer_popup;

    public class Param
    {
        public DungeonType dungeonType = DungeonType.None;
        public int itemTableIndex;

        /// <summary>A system text; without one the title is <see cref="titleString"/>.</summary>
        public int titleStringIndex;
        public string titleString = "";
        /// <summary>
        /// Below 1 the description stays empty, so it can be left out.
        /// </summary>
        public int descStringIndex = -1;
    }

    Box ILook.Look() => Popup(PopupSize.Medium, Title(out title_), OnClose,
        ShopLooks.Display(out box_, out place_, BoxSize).Height(StageHeight),
        Value(out desc_).Center(),
        Layers(Widget(out list_), Widget(out worldRaidList_).Hidden()));

    public override IEnumerator OnOpenUI(object? param)
    {
        // Given anything but a Param, the popup keeps its former texts, picture and dungeon type.
        if (param is Param asked)
        {
            dungeonType_ = asked.dungeonType;
            // Text indices count from 1, so the default 0 falls through to titleString.
            title_.text = asked.titleStringIndex >= 1 ? asked.titleStringIndex.zorSystemString() : asked.titleString;
            desc_.text = asked.descStringIndex >= 1 ? asked.descStringIndex.zorSystemString() : "";
            Icon.ShowItem(asked.itemTableIndex, box_);
            if (dungeonType_ == DungeonType.WorldRaid) worldRaidList_.ItemTableIndex = asked.itemTableIndex;
            else list_.ItemTableIndex = asked.itemTableIndex;
        }
        return base.OnOpenUI(param);
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        list_.DyeSheet("sun");
        Looks.ShowPlace(place_, "packcounter", Looks.Undimmed, PictureKinds.Bench);
        // Both lists are hidden first, so one left from another dungeon type can't stay under the
        // right one.
        HideLists();
        if (dungeonType_ == DungeonType.WorldRaid) worldRaidList_.Show();
        else list_.Show();
    }

    public override void OnHideUI()
    {
        HideLists();
        base.OnHideUI();
    }

    public void OnClose() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    private void HideLists()
    {
        list_.Hide();
        worldRaidList_.Hide();
    }
}
