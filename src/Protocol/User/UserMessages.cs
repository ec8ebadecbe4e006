using Halvex;

namespace Qel.Shared;

[Message(200)] public partial class UserInfoReq : Request;

[Message(201)]
public partial class UserInfoResp : Response
{
    public partial User? User { get; set; }
    public partial SkillBook? SkillBook { get; set; }
}

[Message(300)]
public partial class UserFindReq : Request
{
    public partial string Name { get; set; }
}

[Message(301)]
public partial class UserFindResp : Response
{
    public partial List<GuildUserSuggestionProfile>? PlayerProfiles { get; set; }
}

[Message(401)]
public partial class UserLevelUp : PlayerNotification
{
    public partial int Level { get; set; }
    public partial long Exp { get; set; } // over all levels
    public partial int BonusGameMoney { get; set; }
    public partial int BonusTokens { get; set; }
}
