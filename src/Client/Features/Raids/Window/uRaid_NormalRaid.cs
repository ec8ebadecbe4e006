/*
 * Describes the selected raid boss and offers to create a room or look for a match. Boss and
 * difficulty are read from Raid.instance, so Init and each DungeonDifficulty event lead to the
 * same Refresh. Creating a room goes through the option popup, then the validity check, and only
 * then to RoomCreation; matching is handed to uRaidMatching.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>The chosen boss of the raid, and the two ways to a party.</summary>
public class uRaid_NormalRaid : RaidPanel, ILook
{
    private const int RoomTitle = 1300349, OpenText = 4132;

    [Ui] private QelText bossTitle_, bossName_, bossDesc_, minimumBP_, recommendBP_;
    [Ui] private RaidHours remainTimeText_;
    [Ui] private BossPreview preview_;

    protected override DungeonType DungeonType => DungeonType.Raid;

    Box ILook.Look() => Sheet(
        Header(Label(out bossTitle_), Heading(out bossName_)),
        Paragraph(out bossDesc_).Top(),
        Column(Fact("RaidPanel.minimum", out minimumBP_), Fact("StagePanel.power", out recommendBP_)).Tight(),
        DifficultyRow(),
        Widget(out preview_),
        Widget(out remainTimeText_),
        Row(Button(OnRequestCreateRoom).Height(58).Grow(), Button(OnRequestMatch, "RaidPanel.match").Main().Height(58).Grow()));

    public void Init()
    {
        Refresh((int)Raid.instance.RaidDifficulty);
        // Set only here: a change of difficulty redraws the boss but not the hours.
        remainTimeText_.SetRemainTime();
    }

    public void Refresh(int difficulty)
    {
        // Without a selected boss, the panel keeps what it showed before.
        if (Raid.instance.SelectedTable is not { } row) return;
        var boss = RaidBoss.Of(row, difficulty);
        (bossTitle_.text, bossName_.text, bossDesc_.text) = (boss.Title, boss.Name, boss.Description);
        SetBattlePoints(boss);
        preview_.Show(boss);
        ShowDifficulty(difficulty);
    }

    public void SetBattlePoints(RaidBoss boss) => (minimumBP_.text, recommendBP_.text) = (boss.MinimumPower, boss.StandardPower);

    public void OnRequestCreateRoom() =>
        uPopupCommon.OpenUI<uRaid_RoomOption_Popup>(
            PopupType.ContentsTitleConfirm,
            RoomTitle,
            confirm: OpenText,
            cancle: Texts.Cancel,
            contents: static options => options.Init(),
            callback: static confirmed =>
            {
                // Cancelling ends here, with no check made and no room created.
                if (confirmed)
                    CreateRoomProcess();
            }
        );

    public void OnRequestMatch() => uRaidMatching.CheckAndOpen();

    protected override void OnEnabled() => Listen<DungeonDifficulty>(OnDungeonDifficulty);

    private static void CreateRoomProcess()
    {
        // The solo setting is read after the popup is confirmed, so it counts as it stands at that
        // moment. A failed check starts nothing.
        if (Raid.instance.CheckValidMatching(Raid.instance.IsCreateRoomSoloPlay, false, true))
            RoomCreation.Start(Raid.instance);
    }

    /// <summary>
    /// The event's content is ignored, as the current difficulty is taken from Raid.instance.
    /// </summary>
    private void OnDungeonDifficulty(DungeonDifficulty _) => Refresh((int)Raid.instance.RaidDifficulty);
}
