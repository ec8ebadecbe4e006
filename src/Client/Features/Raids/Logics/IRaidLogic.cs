using Qel.Shared;

namespace Qel.Logics;

/// <summary>What the screens that serve both the raid and the guild raid ask of their logics.</summary>
public interface IRaidLogic
{
    /// <summary>Seconds from the last word that all are ready to the battle.</summary>
    const float StartWait = 5;

    /// <summary>Seconds in which each member of a party of strangers may get ready by himself.</summary>
    const float AutoReadyTime = 30;

    DungeonType Content { get; }

    IEnumerable<int> BossKeys { get; }
    List<BossRaidTable> BossRaidTableList { get; }
    int SelectedBoss { get; }
    BossRaidTable? SelectedTable { get; }
    Dungeon.Difficulty RaidDifficulty { get; }

    /// <summary>A PartyMatchingType.</summary>
    sbyte MatchingType { get; }
    List<Shared.Friend> InviteFriendList { get; }
    List<GuildUserRecord> InviteGuildUserList { get; }

    /// <summary>Nothing for other contents.</summary>
    static IRaidLogic? Of(DungeonType content) => content switch
    {
        DungeonType.Raid => Raid.instance,
        DungeonType.Guild_Raid => GuildRaid.instance,
        _ => null,
    };

    BossRaidTable? GetBossRaidTable(int bossIndex);
    void SelectBoss(int bossIndex);
    int GetBossTabNum(int dungeonIndex);

    void OnRequestCreateRoom(Action<bool>? callback);
    void OnRequestMatchParty(sbyte matchingType, Action<bool>? callback);
    void OnRequestStopMatchParty(Action<int>? callback);
    void OnRequestLeaveParty(Action<bool>? callback);
    void RequestLoginRoom(MultiplayInvitation matchingData, Action<bool>? callback);
    void SetMatchingType(sbyte matchingType);
    void ForgetParty();

    void OnRequestPartyInviteUserList(Action? callback);

    /// <param name="callback">Hears how many have got the invitation.</param>
    void OnRequestUserPartyInvite(List<long> userIds, Action<int>? callback);
    void OnRequestUserPartyInviteAccept(bool isAccept, int partyId, Action<bool>? callback);

    void StartAutoReady(float time);

    /// <param name="failed">The player isn't ready after all; he has been told why.</param>
    void RequestReadyRaid(Action? failed = null);

    /// <summary>While others are still awaited, the player may change his mind.</summary>
    void TakeBackReady();
    void OnStartRaid();
    void MultiplayGameStart();

    /// <summary>Loads a battle that the others are fighting already.</summary>
    void JoinBattle();
    void OnRaidGameResult();
}
