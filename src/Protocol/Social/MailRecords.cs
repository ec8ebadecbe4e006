using Halvex;

namespace Qel.Shared;

[Record] public partial class Mail : Cell
{
    public partial long Id { get; set; }
    public partial int Type { get; set; } // a MailType
    public partial DateTime PostTime { get; set; }
    public partial DateTime ExpireTime { get; set; }
    public partial Reward? Attachment { get; set; }
    public partial int Value1 { get; set; }
    public partial GuildBrief? Guild { get; set; } // who invites, in an invitation
    public partial HeroShow? HeroShow { get; set; } // in a mail about a friend's hero
    public partial string Message { get; set; }
    public partial string OrderId { get; set; }
}
