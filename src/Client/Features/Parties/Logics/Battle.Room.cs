using Qel.Shared;
using QelNotify;

namespace Qel.Logics;

/// <remarks>What a room says of its members.</remarks>
public partial class Battle
{
    public void SetPlayerState(UserMultiplayState state)
    {
        if (GetPlayerInfo(state.UserId) is not { } player) return;
        player.SetRoomState(state.MultiplayState, state.ConnectState, state.AppState);
        if (state.MultiplayState is MultiplayStateType.ReadyOn or MultiplayStateType.ReadyOff)
            player.IsReady = state.MultiplayState == MultiplayStateType.ReadyOn;
        bool gone = state.MultiplayState is MultiplayStateType.FailEnterComplated or MultiplayStateType.Exit
            || state.ConnectState is MultiplayConnectType.Disconnect or MultiplayConnectType.Disconnected;
        if (!gone) return;
        RaidUserPartyLeave.TempInstance.leaveUserID = player.UserID;
        RaidUserPartyLeave.TempInstance.BroadCast();
    }

    public void ChangePlayer(MultiplayMember member)
    {
        QelDebug.Log($"[[Battle]] <color=orange> Change Player : {member.UserId}</color>");
        if (member.PlayerProfile is not { UserProfile: { } user } profile || GetPlayerInfo(user.Id) is not { } player) return;
        var skills = member.AccountBuff ?? new();
        player.Update(profile, skills.SelMasteries, LineSkillsOf(skills));
        player.SetLearningBookSkills(skills.CatalogSkillList);
        player.SetGuildSkills(skills.GuildSkillList);
    }

    /// <summary>The room has given the heroes of the player's team their actor ids.</summary>
    public void FixedBattleIndex(MultiplayBattleIndexBroad msg)
    {
        foreach (var player in GetMyTeamInfo())
        {
            player.HeroGuidList.Clear();
            player.HeroGuidList.AddRange((msg.BattleIndexList ?? [])
                .Where(entry => entry.UserId == player.UserID && entry.HeroSerial > 0).Select(static entry => entry.BattleIndex));
        }
    }

    /// <summary>A player without a record of his own gets the first.</summary>
    public void ChangeUserMasterySkill(List<MasterySkillAndBattleArray>? skillBArrays)
    {
        if (skillBArrays is not [var first, ..]) return;
        foreach (var player in Players) SetSkills(player, skillBArrays.Find(record => record.UserId == player.UserID) ?? first);
    }

    public void ChangePlayerHero(long userId, List<HeroProfile>? heroParty, int battlePower)
    {
        if (GetPlayerInfo(userId) is not { } player) return;
        player.BattlePowerBase = player.UserProfile.BattlePoint = battlePower;
        player.SetHero(heroParty);
    }

    public void RemovePlayer(long userId) => Players.RemoveAll(player => player.UserID == userId);

    public void ClearReadyState()
    {
        foreach (var player in Players.Where(static player => player.UserID > 0)) player.IsReady = false;
    }
}
