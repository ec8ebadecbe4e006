namespace Server.Features;

[Saved("mailbox")]
internal sealed class Mailbox
{
    /// <summary>The oldest first.</summary>
    public List<Mail> Mails { get; set; } = [];
}

/// <summary>The one way to send a mail. It is saved, and announced if the player is there.</summary>
internal static class Post
{
    private const int MostKept = 200;

    private static readonly TimeSpan kept = TimeSpan.FromDays(7);
    private static readonly DateTime never = new(2100, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// Gives the mail, so that the sender can fill in more of it. It expires if its kind shows a remaining time. Attach items where you
    /// can: the mailbox shows no units.
    /// </summary>
    public static Mail SendMail(this Player player, MailType type, Prize? attachment = null)
    {
        var now = player.Realm.Now;
        bool expires = type == MailType.OutBoxMail01 || MailTable.table_.Values.FirstOrDefault(row => row.eMailType == type)?.MailTime > 0;
        var mail = new Mail { Id = player.Realm.NextId("mail"), Type = (int)type, PostTime = now, ExpireTime = expires ? now + kept : never };
        if (attachment is { } prize)
        {
            mail.Attachment = new Reward
            {
                Type = prize.IsUnit ? RewardType.Hero : RewardType.Item, Id = prize.Index, Count = prize.Count, Evolve = prize.Evolve, Seal = prize.Seal,
            };
        }
        var mails = player.Own<Mailbox>().Mails;
        // Until they need the room, as the machine's clock may only be ahead.
        if (mails.Count >= MostKept) mails.RemoveAll(old => old.ExpireTime <= now);
        mails.Add(mail);
        player.Push(new NewMailReceived { MailId = mail.Id, MailType = mail.Type, Attachment = mail.Attachment });
        return mail;
    }
}
