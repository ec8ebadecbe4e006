/*
 * Joins the raid list, the boss sheet and the entry buttons on one page. OnShowUI readies the
 * list, then gives the sheet the backdrop to draw the boss on. From there a choice in the list
 * reaches the sheet as a RaidLobbyEvent, without passing through this class. Matching is handed to
 * the sheet, while single play and invitations create a room here.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>The raids with everything about the boss on one page. No screen opens it.</summary>
[Template("uis/kor/lobby/raid_select"), Window(eUIType.lobby_RaidList, UILoadInfo.ParamFlag.main)]
public partial class uRaid : UIBase, ILook
{
    private const int HelpPage = 3060;

    [Ui] private PageBackdrop hall_;
    [Ui] private uRaidList raidList_;
    [Ui] private uRaidList_BossInfo bossInfo_;

    Box ILook.Look()
    {
        hall_ = PageBackdrop.Behind(ground: new(-62, -176), room: 2);
        return OpenPage(Row(
            Widget(out raidList_),
            Column(
                    Widget(out bossInfo_).Grow(),
                    Row(
                            Button(OnRequestSingle),
                            Button(OnInvite),
                            Button(OnRequestMatch, "RaidPanel.match").Main().Width(240)
                        )
                        .Right()
                )
                .Grow()).Grow());
    }

    public override void SetBaseUI() => uContentTopFrame.SetContent(LevelTexts.Raid, SortingOrder, OnClose, HelpPage);

    public override void OnShowUI()
    {
        base.OnShowUI();
        raidList_.Show();
        // Show resets the list's type to None, so Init has to come after it.
        raidList_.Init(DungeonType.Raid);
        // Set before Init, which already draws the boss; without a backdrop that step is skipped.
        bossInfo_.bossImage_ = hall_;
        bossInfo_.Show();
        bossInfo_.Init(false, false);
        Promotion.PlacementShow("EnterRaid");
        PlayLog.Event("EnterRaid");
    }

    public override void OnHideUI()
    {
        raidList_.Hide();
        bossInfo_.Hide();
        base.OnHideUI();
    }

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public void OnClose() => Qel.Scene.SceneManager.instance!.ChangeView(eMainViewType.LobbyChallengeView);

    public void OnRequestMatch() => bossInfo_.OnRequestMatch();

    public void OnRequestSingle() => CreateRoomProcess(isSoloPlay: true);

    public void OnInvite() => CreateRoomProcess(isSoloPlay: false);

    private static void CreateRoomProcess(bool isSoloPlay)
    {
        var raid = Raid.instance;
        // The room is created only if the check passes, and then inside the callback given to
        // WithoutParty. Here isSoloPlay affects only the check.
        if (raid.CheckValidMatching(isSoloPlay, false, true)) raid.WithoutParty(() => RoomCreation.Start(raid));
    }
}
