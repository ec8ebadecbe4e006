/*
 * Applies what the server pushes about the party to the shared state in Battle and then tells the
 * screens by broadcast. BindPushes, called from OnCreate, connects handlers to the session link.
 * Each handler first checks that this content's dungeon is the battle's, so that raid and guild
 * raid don't both act on one message. BattleStart decides how a departure is treated, and a game
 * start is passed on to BeginGame.
 */
using Qel.Shared;
using QelNotify;
using UserPartyMatchResult = Qel.Shared.UserPartyMatchResult;

namespace Qel.Logics;

// What the lobby server says about a party of its own. It counts only while this content's dungeon is the battle's.
public abstract partial class RaidLogic<T>
{
    private bool IsChosen => Dungeon.instance.BattleDungeonType == Content;

    public void OnUserPartyMatchResult(UserPartyMatchResult push)
    {
        if (!IsChosen) return;
        // The members must be set before the next line, since StartAutoReady counts them and does
        // nothing for fewer than two. A push without a party sets an empty one.
        SetUserParty(push.Party ?? new(), push.MSkillBArrays, push.ReadyInfos);
        if (MatchingType != PartyMatchingType.CreateRoom) StartAutoReady(IRaidLogic.AutoReadyTime);
        BattleStart = false;
        RaidUserPartyMatchResult.TempInstance.BroadCast();
    }

    public void OnUserPartyJoin(UserPartyJoin push)
    {
        if (IsChosen && push.BattleProfile is { } profile) Battle.instance.AddPlayer(0, profile, [], []);
    }

    public void OnUserPartyLeave(UserPartyLeave push)
    {
        if (!IsChosen) return;
        var battle = Battle.instance;
        // Before the battle a leaver is removed and the ready marks are cleared. Once it has begun
        // he stays in the list and only counts as disconnected.
        if (!BattleStart)
        {
            battle.RemovePlayer(push.UserId);
            battle.ClearReadyState();
            // The message object is shared, so its field is filled right before it is sent.
            RaidUserPartyLeave.TempInstance.leaveUserID = push.UserId;
            RaidUserPartyLeave.TempInstance.BroadCast();
        }
        else if (battle.GetPlayerInfo(push.UserId) is { } player) player.IsConnected = false;
        else QelDebug.LogError($"OnUserPartyLeave - player is null (user id: {push.UserId})");
    }

    public void OnUserPartyLeaderChange(UserPartyLeaderChange push)
    {
        if (!IsChosen) return;
        QelDebug.LogError($"OnUserPartyLeaderChange : {push.LeaderId}");
        // The right side is read in full before anything is assigned, so the old leader isn't
        // lost: when 5 hands over to 8, the news says 5 and 8, and Battle keeps 8.
        var news = RaidUserPartyLeaderChange.TempInstance;
        (news.prevPartyLeaderID, news.PartyLeaderID, Battle.instance.LeaderID) = (Battle.instance.LeaderID, push.LeaderId, push.LeaderId);
        news.BroadCast();
    }

    public void OnUserPartyMatchIMReadyNoti(UserPartyMatchIMReadyNoti push)
    {
        if (!IsChosen) return;
        // An id that isn't in the party changes nothing here, but the entry screen is told all the
        // same.
        Battle.instance.GetPlayerInfo(push.ReadyUserId)?.IsReady = true;
        QelNotify.Lobby.BattleEntry.OnReadyParty(push.ReadyUserId);
    }

    public void OnMultiPlayGameHeroPartyChangeNoti(MultiplayGameHeroPartyChangeNoti push)
    {
        if (!IsChosen) return;
        Battle.instance.ChangePlayerHero(push.UserId, push.HeroParty, push.BattlePower);
        RaidHeroPartyChange.TempInstance.ChangeUserID = push.UserId;
        RaidHeroPartyChange.TempInstance.BroadCast();
    }

    public void OnMultiplayGameStart(MultiplayGameStart push)
    {
        QelDebug.Log($"{LogName} Called OnMultiplayGameStart!!");
        if (!IsChosen) return;
        // The members' skills are put in place before the start, as the battle loads some seconds
        // after BeginGame.
        Battle.instance.ChangeUserMasterySkill(push.MskillBtArrayList);
        BeginGame(push.GameToken);
    }

    private void BindPushes()
    {
        // Without a network device there is no link to bind to, and this logic then hears no
        // pushes.
        if (NetDevice.instance == null) return;
        var link = NetDevice.instance.SessionClient;
        link.Bind(new UserPartyMatchResult(), OnUserPartyMatchResult);
        link.Bind(new MultiplayGameStart(), OnMultiplayGameStart);
        link.Bind(new UserPartyMatchIMReadyNoti(), OnUserPartyMatchIMReadyNoti);
        link.Bind(new UserPartyLeave(), OnUserPartyLeave);
        link.Bind(new UserPartyLeaderChange(), OnUserPartyLeaderChange);
    }
}
