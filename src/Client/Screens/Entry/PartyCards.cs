using Host;
using Qel.Logics;
using Qel.Objects;
using Qel.Shared;
using QelNotify;
using static Kit;
using BattleEntry = QelNotify.Lobby.BattleEntry;
using SlotType = uBattleEntry_LargeHeroSlot.SlotType;

/// <summary>A member of a shared battle: level, name and the cards of his heroes.</summary>
public abstract class PartyCard : Component
{
    [Ui] protected QelText userLevel_, userName_, battlePoint_;
    [Ui] protected SceneObject power_;

    protected DungeonType dungeonType_;

    public abstract void RefreshSlots();

    public static void SetLevelString(QelText text, int level) => text.text = string.Format(Texts.Level.zorSystemString(), level);

    protected override void OnDisabled() => ListenNoMore();

    protected Box Member(params ReadOnlySpan<Box?> more) => Row([
        Note(out userLevel_),
        Label(out userName_),
        Space(),
        Row(Picture("sword", 20), Label(out battlePoint_)).Tight().Hug().As(out power_),
        .. more,
    ]).Tight().Height(24);

    protected void ShowMember(UserProfile profile)
    {
        SetLevelString(userLevel_, profile.Level);
        userName_.text = profile.Nickname.AsPlain();
    }
}

public class uBattleEntry_UserPartyInfo : PartyCard, ILook
{
    [Ui] private uBattleEntry_FormationMiniGrid lines_;

    private int presetIndex_;

    Box ILook.Look() => Column(Member(), Widget(out lines_)).Tight();

    public void Init(DungeonType dungeonType)
    {
        dungeonType_ = dungeonType;
        ShowMember(Qel.Logics.User.instance.Profile);
        lines_.Init(dungeonType);
        // In a raid it stands beside what the boss asks for.
        power_.SetActive(!PartyWidget.IsRoom(dungeonType));
    }

    public override void RefreshSlots()
    {
        battlePoint_.text = Utill.GetNumericString((int)(Qel.Logics.Party.instance.GetParty(dungeonType_, presetIndex_)?.BattlePoint ?? 0));
        lines_.RefreshSlots();
    }

    protected override void OnEnabled()
    {
        Listen<BattleEntry>(OnBattleEntry);
        Listen<RaidHeroPartyChange>(OnHeroPartyChange);
    }

    private void OnBattleEntry(BattleEntry message)
    {
        if (message.Notify != BattleEntry.eNotify.SelectPartySet) return;
        // A death match is entered before its party exists.
        if (dungeonType_ != DungeonType.DeathMatch && Qel.Logics.Battle.instance.GetMyInfo() is null) return;
        presetIndex_ = message.PartyIndex;
        RefreshSlots();
    }

    private void OnHeroPartyChange(RaidHeroPartyChange message)
    {
        if (dungeonType_ == DungeonType.DeathMatch || message.ChangeUserID == Qel.Logics.User.MyId) RefreshSlots();
    }
}

public class uBattleEntry_AllyPartyInfo : PartyCard, ILook
{
    public const float Width = 366, Height = 106;

    [Ui] private SceneObject wait_, ready_;
    [Set] private SceneObject seat_ = null!;
    [Ui] private List<Transform> heroSlotPos_;

    private readonly List<uBattleEntry_LargeHeroSlot> heroSlots_ = [];

    /// <summary>0 while the card shows nobody.</summary>
    private long userId_;
    private bool hasSeat_;

    Box ILook.Look() => Column(
        Member(Layers(Picture("hourglass", 28).As(out wait_), Picture("check", 28).As(out ready_)).Width(28)),
        Row(Several(out heroSlotPos_, GameConsts.MaxPartyMembers, static (out place, _) => Card(out place, 62))).Tight().Center())
        .On("card").Pad(12, 8).Tight();

    /// <summary>A stone on the field, where somebody may come to stand.</summary>
    public Box Seat(bool isLeft)
    {
        var stone = GroundSlots.Vacant().Width(GroundSlots.Width).Height(GroundSlots.Height);
        var words = Row(Label($"{nameof(uBattleEntry_AllyPartyInfo)}.seat")).On("pill").Pad(14, 3).Hug();
        var seat = Row(Column(Row(stone).Center(), Row(words).Center()).Tight().Width(GroundSlots.Width + 30));
        return (isLeft ? seat.Left() : seat.Right()).Grow().As(out seat_);
    }

    /// <param name="hasSeat">The room has a place for somebody here.</param>
    public void Init(DungeonType dungeonType, BattlePlayer? player, bool hasSeat)
    {
        (dungeonType_, userId_, hasSeat_) = (dungeonType, player?.UserID ?? 0, hasSeat);
        seat_.SetActive(player is null && hasSeat);
        SceneObject.SetActive(player is not null);
        if (player is null) return;
        SetPlayerInfo(player);
        ShowReady(player.IsReady);
    }

    public void SetPlayerInfo(BattlePlayer player)
    {
        ShowMember(player.UserProfile);
        if (heroSlots_.Count == 0) heroSlots_.AddRange(heroSlotPos_.Select(EntryCard.Make<uBattleEntry_LargeHeroSlot>));
        RefreshSlots();
    }

    public override void RefreshSlots()
    {
        if (Qel.Logics.Battle.instance.GetPlayerInfo(userId_) is not { } player) return;
        foreach (var (index, slot) in heroSlots_.Index())
            slot.Init(player.Heroes.ElementAtOrDefault(index));
        battlePoint_.text = Utill.GetNumericString(player.BattlePower);
    }

    protected override void OnEnabled()
    {
        Listen<BattleEntry>(OnBattleEntry);
        Listen<RaidHeroPartyChange>(OnHeroPartyChange);
        Listen<RaidUserPartyLeave>(OnHeroPartyLeave);
    }

    private void ShowReady(bool isReady)
    {
        wait_.SetActive(!isReady);
        ready_.SetActive(isReady);
    }

    private void OnBattleEntry(BattleEntry message)
    {
        if (message.Notify == BattleEntry.eNotify.PartyMemberReady && message.CasterID == userId_) ShowReady(true);
        else if (message.Notify == BattleEntry.eNotify.SelectPartySet) RefreshSlots();
    }

    private void OnHeroPartyChange(RaidHeroPartyChange message)
    {
        if (userId_ != 0 && (Dungeon.instance.BattleDungeonType == DungeonType.DeathMatch || message.ChangeUserID == userId_))
            RefreshSlots();
    }

    private void OnHeroPartyLeave(RaidUserPartyLeave message)
    {
        if (userId_ == 0 || Multiplay.RoomState != MultiplayRoomStateType.AllReady) return;
        ShowReady(false);
        if (message.leaveUserID == userId_) Init(dungeonType_, null, hasSeat_);
    }
}
