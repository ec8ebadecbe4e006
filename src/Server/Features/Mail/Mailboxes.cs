namespace Server.Features;

/// <summary>Shows what was sent to the player. Nothing can be taken out yet.</summary>
internal sealed class Mailboxes : Feature
{
    protected override void Open() =>
        On<MailBoxReq>((player, _) => new MailBoxResp { MailBox = player.Own<Mailbox>().Mails.FindAll(mail => mail.ExpireTime > Now) });
}
