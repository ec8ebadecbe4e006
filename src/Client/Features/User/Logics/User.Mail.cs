using Qel.Shared;
using QelNotify;

namespace Qel.Logics;

/// <summary>The mailbox, and what came into it because an inventory was full.</summary>
public partial class User
{
    private readonly List<long> deleteMailList_ = [];
    private readonly List<int> getTemporaryItemList_ = [];

    public List<Mail> Mails => Repository.mails_;

    public void SetMails(List<Mail>? mails)
    {
        Mails.Clear();
        AddMails(mails);
        Notification.instance.SetFlag(eNotificationType.Mail_ExistMail, false);
    }

    public void AddMails(List<Mail>? mails) => Mails.AddRange(mails ?? []);

    public Mail? GetMail(long id) => Mails.Find(mail => mail.Id == id);

    public void RemoveMail(long id) => Remove(mail => mail.Id == id);
    public void RemoveGuildInviteMail(int guildID) => Remove(mail => mail.Guild is { } guild && guild.GuildId == guildID);

    /// <summary>One piece of what a mail brings was taken.</summary>
    public void MinusCountMail(long id)
    {
        if (GetMail(id)?.Attachment is { } attachment) attachment.Count--;
    }

    public void ClearDeleteMailList() => deleteMailList_.Clear();

    /// <summary>A mail has come; of interest is only one with a reward for which there was no room.</summary>
    public void AddTemporaryItem(Reward? reward, int mailType)
    {
        if (reward is not { Id: > 0 } || mailType != (int)MailType.OutBoxMail01 || getTemporaryItemList_.Contains(reward.Id)) return;
        getTemporaryItemList_.Add(reward.Id);
        GainMaxItemNewMail.TempInstance.BroadCast();
    }

    public int GetTemporaryItemCount() => getTemporaryItemList_.Count;
    public int GetTemporaryItemFirst() => getTemporaryItemList_.Count > 0 ? getTemporaryItemList_[0] : -1;
    public void ClearTemporaryItemList() => getTemporaryItemList_.Clear();

    private void Remove(Predicate<Mail> which)
    {
        int at = Mails.FindIndex(which);
        if (at >= 0) Mails.RemoveAt(at);
    }
}
