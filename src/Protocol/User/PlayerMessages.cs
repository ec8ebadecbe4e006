using Halvex;

namespace Qel.Shared;

[Message(202)]
public partial class PlayerInfoReq : Request
{
    public partial long PlayerId { get; set; }
}

[Message(203)]
public partial class PlayerInfoResp : Response
{
    public partial UserProfile? Player { get; set; }
}

[Message(212)]
public partial class PlayerInfoListReq : Request
{
    public partial List<long>? UserIdList { get; set; }
}

[Message(213)]
public partial class PlayerInfoListResp : Response
{
    public partial List<long>? UserIdList { get; set; }
    public partial List<UserProfile>? UserProfileList { get; set; }
}

[Message(226)]
public partial class PlayerProfileReq : Request
{
    public partial long PlayerId { get; set; }
}

[Message(227)]
public partial class PlayerProfileResp : Response
{
    public partial PlayerProfile? PlayerProfile { get; set; }
}

[Message(228)]
public partial class PlayerDetailReq : Request
{
    public partial long PlayerId { get; set; }
    public partial bool NeedGuildInfo { get; set; }
}

[Message(229)]
public partial class PlayerDetailResp : Response
{
    public partial PlayerDetail? PlayerDetail { get; set; }
}

[Message(256)]
public partial class PlayerInfoSetReq : Request
{
    public partial int Type { get; set; } // 1 changes the representative hero, 2 the nickname
    public partial UserProfile? Player { get; set; } // the whole profile, with the change in it
}

[Message(257)]
public partial class PlayerInfoSetResp : Response
{
    public partial UserProfile? Player { get; set; }
}

[Message(362)]
public partial class UserRepresentHeroReq : Request
{
    public partial List<long>? UserIdList { get; set; }
}

[Message(363)]
public partial class UserRepresentHeroResp : Response
{
    public partial List<long>? UserIdList { get; set; }
    public partial List<HeroProfile>? HeroProfileList { get; set; }
}
