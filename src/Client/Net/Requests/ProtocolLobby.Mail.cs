/*
 * Fetches the mailbox and takes the rewards out of mails, one mail at a time or many in a row.
 * User holds the mails, ItemHelper books the rewards, and ShowMailRewards opens the one popup both
 * ways share. After a change the mail windows and the notification must be told; ShowMailRewards
 * does so itself, and OnMailReceived does it only where no popup is shown.
 */
using System.Collections;
using Halvex;
using Qel.Helpers;
using Qel.Logics;
using User = Qel.Logics.User;
using Qel.Shared;
using QelNotify;

public static partial class ProtocolLobby
{
    /// <summary>
    /// Seconds allowed for each mail when many are taken in a row.
    /// </summary>
    private const double MailTime = 30;
    private const int MailRewardTitle = 3613;

    /// <summary>
    /// The mails are stored before the notification goes out, so that its listeners find the new
    /// list. A refusal does nothing here, and callback isn't called.
    /// </summary>
    public static IEnumerator RequestMail(Coroutine task, Action? callback) =>
        Ask<MailBoxResp>(task, new MailBoxReq(), answer =>
        {
            User.instance.SetMails(answer.MailBox);
            Notification.BroadNotificationUpdate(eNotificationType.Mail_ExistMail);
            callback?.Invoke();
        }, refused: static _ => { }, block: Block.Quiet);

    /// <summary>Takes the mails one after the other, until the server keeps silent, and shows all that came at once.</summary>
    public static IEnumerator RecieveMailRewardAll(Coroutine task, List<Mail> mailList, Action? callBack)
    {
        var window = OpenWindow<uMailBox_New>(eUIType.lobby_MailBox);
        if (window == null)
        {
            callBack?.Invoke();
            yield break;
        }
        int received = 0;
        UIBlocking.On(true);
        // The list is walked across waits, and a List that changes meanwhile makes the loop throw.
        // The caller must therefore pass one that RemoveMail doesn't touch.
        foreach (var mail in mailList)
        {
            // Mails for which CheckResourceMax returns true are left in the box without asking the
            // server.
            if (mail.Attachment is { } reward && User.instance.CheckResourceMax(reward.Id, reward.Count, out _, 1)) continue;
            yield return Send<MailReceiveResp>(task, new MailReceiveReq { Id = mail.Id }, Block.None, MailTime);
            if (task.Result is not MailReceiveResp answer) break;
            if (!answer.Result) continue;
            User.instance.RemoveMail(mail.Id);
            ItemHelper.ProcessRewards(answer.Rewards, true);
            // The window is checked again after each wait, because the player may have closed it.
            // It gathers the rewards that the popup shows at the end.
            if (window != null) window.SetRewards(answer.Rewards);
            received++;
        }
        UIBlocking.Off();
        // Of five mails, one left out, one refused and three taken make received 3 and one popup;
        // the note appears only when none was taken.
        if (received == 0) Dialog.Note(1300347);
        else ShowMailRewards(popup => popup.SetRewards(window != null ? window.GetRewards() : null, null, false));
        callBack?.Invoke();
    }

    public static IEnumerator RecieveMailReward(Coroutine task, RequestMailInfo requestInfo)
    {
        var request = new MailReceiveReq { Id = requestInfo.mailId, SelectRewardId = requestInfo.selectRewardId };
        // A group index below 1 means that none was chosen, so the field stays unset.
        if (requestInfo.randomBoxGroupTableIndex >= 1) request.GroupIndex = requestInfo.randomBoxGroupTableIndex;
        return Ask<MailReceiveResp>(task, request, answer =>
        {
            OnMailReceived(answer);
            requestInfo.callBack?.Invoke();
        }, refused: static answer =>
        {
            RefreshMailInfo.TempInstance.BroadCast();
            if (answer.ResultCode == ResultCode.ReachedLimit) Dialog.Note(2013.zorLoginString());
            else Dialog.Note(Texts.MailNotOpened);
        });
    }

    private static void OnMailReceived(MailReceiveResp answer)
    {
        // A list that was fetched anew meanwhile may no longer hold it.
        var mail = User.instance.GetMail(answer.Id);
        // Decides whether the mail stays: a ticket of this subtype with 3 left is counted down,
        // with 1 left the mail is removed. A mail that isn't found takes the second way.
        if (
            mail?.Attachment is { Count: >= 2 } reward
            && ItemTable.table_.FindData(reward.Id)?.eSubType == ItemSubType.SelectTicket_MailItem
        )
            User.instance.MinusCountMail(answer.Id);
        else
            User.instance.RemoveMail(answer.Id);

        if (answer.Rewards is not null) ItemHelper.ProcessRewards(answer.Rewards, true);
        // For this type the mailbox closes and no reward popup opens; control then goes on to the
        // broadcasts below.
        if (mail?.Type == (int)MailType.GMReward3) UIManager.CloseUI(eUIType.lobby_MailBox);
        else if (answer.Rewards is { } rewards)
        {
            ShowMailRewards(popup =>
            {
                popup.SetRewards(rewards, null, true);
                popup.SetMaxDesc(false);
            });
            // ShowMailRewards sends the same two broadcasts, so going on would send them twice.
            return;
        }
        RefreshMailUI.TempInstance.BroadCast();
        Notification.BroadNotificationUpdate(eNotificationType.Mail_ExistMail);
    }

    /// <summary>
    /// The broadcasts stand outside the check, so the mail windows are refreshed even when no popup
    /// could be opened.
    /// </summary>
    private static void ShowMailRewards(Action<uRewardPopup> fill) => UIManager.OpenUI<uRewardPopup>(eUIType.lobby_RewardPopup, popup =>
    {
        if (popup != null)
        {
            popup.SetTitle(MailRewardTitle);
            fill(popup);
        }
        RefreshMailUI.TempInstance.BroadCast();
        Notification.BroadNotificationUpdate(eNotificationType.Mail_ExistMail);
    });
}
