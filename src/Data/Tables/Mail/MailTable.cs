/// <summary>How mails of one kind look in the mailbox; some rows word the notices in the chat.</summary>
[Table(32)]
public partial class MailTable
{
    [Default(99999)] public partial int Index { get; set; }
    public partial short MailType { get; set; }
    [Default(1)] public partial int GroupNum { get; set; }
    [Default("btn_lobby_mail")] public partial string ContentsIcon { get; set; }
    [Default(3500)] public partial int MailTitle { get; set; }
    [Default(-1)] public partial int MailTime { get; set; }

    public MailType eMailType => (MailType)MailType;
}
