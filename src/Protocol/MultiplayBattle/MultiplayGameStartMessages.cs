/*
 * Tells clients about the run-up to a battle: who comes and goes, where the room server is
 * reached, which heroes a user brings, and the start itself. DeathMatchUserInOut derives from
 * ServiceNotification and names its users itself, while the other messages take PartyId from
 * UserPartyNotification.
 */
using Halvex;

namespace Qel.Shared;

[Message(417)] public partial class DeathMatchUserInOut : ServiceNotification
{
    public partial bool IsUserIn { get; set; }
    public partial long UserId { get; set; }
    public partial string NickName { get; set; }
    public partial List<UserNameInfo>? NameList { get; set; }
    public partial sbyte BattleType { get; set; } // a PartyBattleType
    public partial sbyte BattleTypeMatching { get; set; }
}

/// <summary>The room server is ready to be connected to.</summary>
[Message(511)] public partial class MultiplayGameReadyComplete : UserPartyNotification
{
    public partial string ServerIP { get; set; }
    public partial int ServerPort { get; set; }
    public partial List<long>? Dropped { get; set; }
    /// <summary>
    /// Begins as true, unlike a plain bool, so a sender that has no game server to offer must set
    /// it to false explicitly.
    /// </summary>
    [Initial(true)] public partial bool FoundGameServer { get; set; }
}

[Message(523)] public partial class MultiplayGameHeroPartyChangeNoti : UserPartyNotification
{
    public partial long UserId { get; set; }
    public partial List<HeroProfile>? HeroParty { get; set; }
    public partial int BattlePower { get; set; }
    public partial MasterySkillAndBattleArray? MskillBtArray { get; set; }
}

[Message(2004)] public partial class MultiplayGameStart : UserPartyNotification
{
    public partial string GameToken { get; set; }
    public partial List<MasterySkillAndBattleArray>? MskillBtArrayList { get; set; }
}
