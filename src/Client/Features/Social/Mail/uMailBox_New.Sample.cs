/*
 * Fills the mailbox with four made-up mails, handing them to the user logic and then redrawing the
 * window from there.
 */
using Host;
using Qel.Helpers;
using Qel.Shared;
using User = Qel.Logics.User;

public partial class uMailBox_New : ISample
{
    void ISample.Fill()
    {
        // The hours count from now, so 0.5 expires in thirty minutes.
        Mail Letter(int id, MailType type, int item, int count, double hours) =>
            new()
            {
                Id = id,
                Type = (int)type,
                ExpireTime = TimeHelper.GetUtcNow().AddHours(hours),
                Attachment = new()
                {
                    Type = RewardType.Item,
                    Id = item,
                    Count = count,
                },
            };
        User.instance.SetMails([
            Letter(1, MailType.LoginReward, ItemCode.Gold, 20_000, 100), Letter(2, MailType.EventReward, ItemCode.Megaphone, 3, 0.5),
            Letter(3, MailType.Coupon, ItemCode.Energy, 50, 7), Letter(4, MailType.FrendShipPoint, ItemCode.FriendCoin, 5, 30)]);
        // Reads the mails back from the user logic, so it must follow SetMails.
        RefreshUI();
    }
}
