namespace Server.Features;

/// <summary>What was sent to the player.</summary>
internal sealed class Mailboxes : Feature
{
    protected override void Open()
    {
        On<MailBoxReq>((_, _) => new MailBoxResp { MailBox = [] });
    }
}
