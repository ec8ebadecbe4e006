using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using Battle = Qel.Logics.Battle;

/// <summary>The boss of a raid or guild raid and what he may drop, and the buttons with which the player invites and gets ready.</summary>
[Template("uis/kor/lobby/battle_entry_raid")]
[EntryPanel(DungeonType.Raid, DungeonType.Guild_Raid)]
public partial class uBattleEntry_Raid : uFrameBase, IEntryPanel, ILook
{
    private const int MemberWithoutHeroText = 1110002, GuildRaidOverText = Texts.GuildRaidOver, OnlyLeaderText = 1300365;
    private const int MostSkills = 4;
    private const int InviteAgainQuestion = 20000323, StartsInText = 2010;

    [Ui] private QelText bossTitle_, bossName_, startWaitTime_;
    [Ui] private Image place_;
    [Ui] private PowerCheck power_;
    [Ui] private List<uRaid_BossSkillSlot> skills_;
    [Ui] private DropCards drops_;
    [Ui] private SceneObject soloInform_, dropsPart_, bossInfoButton_, readyButtonSolo_, readyButton_, inviteButton_, startButton_;
    [Ui] private SceneObject startWaitTimeObj_;
    [Ui] private Dropdown bossDiffDropDown_;

    private DungeonType dungeonType_ = DungeonType.Raid;
    private bool isSoloRaid_;

    private IRaidLogic Logic => IRaidLogic.Of(dungeonType_)!;

    private bool IsMatched => Logic.MatchingType == PartyMatchingType.AutoMatch;

    Box ILook.Look() => EntryPanels.Sheet(
        // The boss himself stands on the field.
        EntryPanels.Head(
            out place_,
            Row(
                    Column(Note(out bossTitle_), Heading(out bossName_).Tint(Theme.Gold).Sized(24f)).Flush().Left().Grow(),
                    Row(Several(out skills_, MostSkills)).Gap(6).Hug(),
                    IconButton("search", OnMonsterInfo).As(out bossInfoButton_)
                )
                .Gap(8)
        ),
        Widget(out bossDiffDropDown_),
        Widget(out power_),
        Note("alone").Center().As(out soloInform_),
        Column(Note("StagePanel.drops"), Widget(out drops_)).As(out dropsPart_),
        Row(Button(OnInvite).Height(EntryPanels.ButtonHeight).Grow().As(out inviteButton_),
            Button(OnReady).Main().Height(EntryPanels.ButtonHeight).Grow().As(out readyButton_),
            Button(OnReady, "start").Main().Height(EntryPanels.ButtonHeight).Grow().As(out readyButtonSolo_),
            Button(OnGameStart, "start").Main().Height(EntryPanels.ButtonHeight).Grow().As(out startButton_),
            Row(Heading(out startWaitTime_).Tint(Theme.Gold))
                .On("tooltip")
                .Center()
                .Height(EntryPanels.ButtonHeight)
                .Grow()
                .As(out startWaitTimeObj_))
            .Height(EntryPanels.ButtonHeight));

    public void Init(DungeonType dungeonType, int dungeonIndex)
    {
        (dungeonType_, isSoloRaid_, IsOn) = (dungeonType, Raid.IsSoloRaid(dungeonIndex), true);
        if (Battle.instance.IsLeader && !isSoloRaid_ && !IsMatched && Raid.instance.PrevRaidPartyUsers.Count > 0)
            Logic.OnRequestPartyInviteUserList(OfferToInviteAgain);
        DungeonDifficulty.SetDifficulty(dungeonType, (int)Logic.RaidDifficulty);
        SetDifficultyDropDown();
        soloInform_.SetActive(isSoloRaid_);
        bossInfoButton_.SetActive(true);
        startWaitTimeObj_.SetActive(false);
        ShowButtons(true);
    }

    public override void Refresh()
    {
        if (Logic.SelectedTable is not { } row) return;
        var boss = RaidBoss.Of(row, (int)Logic.RaidDifficulty);
        (bossTitle_.text, bossName_.text) = (boss.Title, boss.Name);
        EntryPanels.ShowGround(place_, boss.Dungeon);
        var stage = isSoloRaid_ ? Raid.GetDungeonTableRaidSolo(boss.Dungeon, (int)Logic.RaidDifficulty) ?? boss.Dungeon : boss.Dungeon;
        power_.Show(dungeonType_, isSoloRaid_ ? stage.PowerShare(stage.BattlePowerGap02) : stage.StandardBattlePower);
        power_.ShowSecondPower(isSoloRaid_ ? null : "uBattleEntry_Raid.solo", boss.RecommendedPower);
        uRaid_BossSkillSlot.SetBossSkills(skills_, boss);
        // A guild raid pays when all of it is over.
        dropsPart_.SetActive(dungeonType_ == DungeonType.Raid);
        drops_.Show(stage, line: DropCards.InWideLine);
        SceneObject.GetOrAddComponent<ThemeColour>().Colour = BossColours.Of(boss.Dungeon);
        BattleOutlook.Show(stage, Foe.In(stage.Index, kinds: 1));
    }

    /// <summary>A room keeps the difficulty with which it was opened, so there the list only tells it.</summary>
    public void SetDifficultyDropDown()
    {
        bossDiffDropDown_.SetOptions(
            RaidInfoHelper
                .GetDungeonIndexList(dungeonType_)
                .Select(static (_, difficulty) => Dungeon.GetDifficultyString(difficulty, false))
        );
        bossDiffDropDown_.SetSilently((int)Logic.RaidDifficulty);
        bossDiffDropDown_.Interactable = Battle.instance.PartyID == 0;
        // In a room it only says what has been chosen.
        Theme.Dress(bossDiffDropDown_, bossDiffDropDown_.Interactable ? ButtonTone.Neutral : ButtonTone.State);
    }

    public void OnDifficultyValueChange(int difficulty) => DungeonDifficulty.SetDifficulty(dungeonType_, difficulty);

    public void OnReady()
    {
        if (Party.instance.GetPartyHeroes(dungeonType_).TrueForAll(static id => id == 0)) Dialog.Note(Texts.EmptyParty);
        else if (!CheckPartyMembers()) Dialog.Note(MemberWithoutHeroText);
        else if (dungeonType_ == DungeonType.Guild_Raid && TimeHelper.GetUtcNow() > GuildRaid.instance.GuildRaidEndTime)
            Dialog.Note(GuildRaidOverText);
        else
        {
            bossInfoButton_.SetActive(false);
            readyButtonSolo_.SetActive(false);
            readyButton_.SetActive(false);
            Logic.RequestReadyRaid(() =>
            {
                if (this != null) ApplyReadyState();
            });
        }
    }

    public void OnGameStart()
    {
        if (CheckPartyMembers()) Logic.OnStartRaid();
        else Dialog.Note(MemberWithoutHeroText);
    }

    public void OnInvite()
    {
        if (Battle.instance.IsLeader) UIManager.OpenUI(eUIType.lobby_InvitePopup);
        else Dialog.Note(OnlyLeaderText);
    }

    public void OnMonsterInfo() => UIManager.OpenUI(eUIType.lobby_Raid_BossInfoPopup, dungeonType_);

    public static bool CheckPartyMembers() => Battle.instance.GetMyTeamInfo().TrueForAll(static player => player.Heroes.Count > 0);

    protected override void OnCreated() => bossDiffDropDown_.OnValueChanged.Add(OnDifficultyValueChange);

    private void OfferToInviteAgain()
    {
        var (logic, before) = (Logic, Raid.instance.PrevRaidPartyUsers);
        List<long> guests =
        [
            .. logic
                .InviteFriendList.Select(static friend => friend.FriendId)
                .Concat(logic.InviteGuildUserList.Select(static member => member.UserId))
                .Where(before.Contains),
        ];
        if (this != null && guests.Count > 0) uPopupCommon.OpenUI(PopupType.Confirm, InviteAgainQuestion, confirmed =>
        {
            before.Clear();
            if (confirmed) logic.OnRequestUserPartyInvite(guests, null);
        });
    }

    private void ShowButtons(bool areShown)
    {
        readyButtonSolo_.SetActive(areShown && isSoloRaid_);
        readyButton_.SetActive(areShown && !isSoloRaid_);
        inviteButton_.SetActive(areShown && !isSoloRaid_ && !IsMatched);
        // A room starts by itself.
        startButton_.SetActive(!areShown && !Multiplay.NewNetworkServer && Battle.instance.IsLeader);
    }

    private IEnumerator CoWaitForMultiplayGameStart()
    {
        ShowButtons(false);
        startButton_.SetActive(false);
        startWaitTimeObj_.SetActive(true);
        for (float leftTime = IRaidLogic.StartWait; leftTime > 0; leftTime -= QelTime.DeltaTime)
        {
            startWaitTime_.text = string.Format(StartsInText.zorSystemString(), (int)MathF.Ceiling(leftTime));
            // Whoever was ready is still behind the cover.
            if (UIManager.GetUI<uReadyBlock>(eUIType.lobby_ReadyBlock) is { IsOpen: true } block) block.Tell(startWaitTime_.text);
            yield return null;
        }
    }
}
