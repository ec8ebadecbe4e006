using Host;
using Qel;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using static Kit;
using User = Qel.Logics.User;

/// <summary>One mail: what it says, what it brings and how long it waits.</summary>
[Template("uis/kor/lobby/mailbox_slot")]
public class uMailSlot : QelUIScenelet, ILook
{
    private const int ReceiveText = 1084, ReadText = 4249, OverflowText = 11000249, ItemText = 3612;
    private const int DaysLeft = 1392, HoursLeft = 1393, MinutesLeft = 1394, LongestNotice = 25;

    private static readonly Color wax = Color.Hex("C23A3E");

    [Ui] private Image mailTypeImage_, timeIcon_;
    [Ui] private Transform iconTrans_;
    [Ui] private QelText mailTitle_, mailDesc_, mailRemainTime_, buttonText_;

    private uItemCard? itemCard_;
    private ItemTable? rewardItem_;
    private Mail? mail_;

    Box ILook.Look() => Strip(
        Row(Picture(out mailTypeImage_, "mail", 32)).Center().On("seal").Tint(wax).Size(54), Card(out iconTrans_, 66),
        Column(Value(out mailTitle_), Paragraph(out mailDesc_).Tint(Theme.Muted)).Tight().Left().Grow(),
        Picture(out timeIcon_, "hourglass", 22), Label(out mailRemainTime_).Width(104),
        Button(OnRecieve, out buttonText_, ReceiveText)).On("envelope").Pad(20, 6).Height(82);

    public static bool IsShowRemainTime(int mailType) =>
        (MailType)mailType is MailType.GMReward or MailType.OutBoxMail01 || ContentHelper.GetMailTableInfoOfType(mailType).MailTime > 0;

    internal static bool HasExpired(Mail mail) => IsShowRemainTime(mail.Type) && TimeHelper.GetUtcNow() > mail.ExpireTime;

    public void SetMailInfo(Mail mail)
    {
        mail_ = mail;
        bool hasCard = (MailType)mail.Type is not MailType.GuildInvite && !IsGuildNews(mail);
        rewardItem_ =
            hasCard && mail.Attachment is { } reward && ItemHelper.GetRewardItemTable(reward.Type, reward.Id) is { Index: > 0 } item
                ? item
                : null;
        SetContent(mail);
        ShowCard(mail);
        SetTextRemainTime(mail);
    }

    public void OnRecieve()
    {
        if (mail_ is not { } mail) return;
        if (HasExpired(mail))
        {
            RefreshMailInfo.TempInstance.BroadCast();
            Dialog.Note(Texts.MailNotOpened);
        }
        else if (IsGuildNews(mail))
        {
            User.instance.RemoveMail(mail.Id);
            Receive(mail);
            RefreshMailUI.TempInstance.BroadCast();
        }
        else if (mail.Type == (int)MailType.GuildInvite) AskAboutInvitation(mail);
        else if (mail.Type == (int)MailType.GMReward3 || rewardItem_ is not { } item) Receive(mail);
        else if (item.eSubType == ItemSubType.SelectTicket_MailItem) UIManager.OpenUI(eUIType.lobby_SelectTicketPopup, mail);
        else if (User.instance.CheckResourceMax(item.Index, mail.Attachment!.Count, out int full, 1))
            Dialog.Note(string.Format(Texts.CannotCarryMore.zorSystemString(), NameOf(ItemTable.GetData(full))));
        else if (item.eItemType is ItemType.HeroInven or ItemType.EquipInven)
            Receive(mail, () => ClientCoroutine.Start(ProtocolLobby.GetUserInvenInfo, item.eItemType));
        else Receive(mail);
    }

    public void OnClick_RewardTooltip()
    {
        if (rewardItem_ is not null) ItemHelper.OnItemTooltip(rewardItem_.Index, false);
    }

    /// <summary>Has only something to say, in which the guild is named.</summary>
    private static bool IsGuildNews(Mail mail) => (MailType)mail.Type is MailType.GuildJoin or MailType.GuildOut;

    private static void Receive(Mail mail, Action? then = null) => User.RequestMailReceive(new() { mailId = mail.Id, callBack = then });

    private static void AskAboutInvitation(Mail mail)
    {
        if (mail.Guild is { } guild) uGuildInviteMailContents.Ask(guild);
    }

    private static string NameOf(ItemTable? item) => item?.ItemName.zorLevelString() ?? "";

    private void SetContent(Mail mail)
    {
        var row = ContentHelper.GetMailTableInfoOfType(mail.Type);
        var type = (MailType)mail.Type;
        string heading = row.MailTitle.zorSystemString();
        mailTitle_.text = type switch
        {
            MailType.GuildInvite => mail.Guild is { } guild ? string.Format(heading, guild.Name.AsPlain()) : "",
            MailType.FriendShow => mail.HeroShow is { } show
                ? string.Format(heading, show.UserName.AsPlain(), UnitTable.GetData(show.Unit).Name.zorLevelString())
                : "",
            MailType.GuildJoin or MailType.GuildOut => "",
            MailType.OutBoxMail01 => string.Format(heading, NameOf(rewardItem_)),
            _ => heading,
        };
        mailDesc_.text = type switch
        {
            MailType.GuildInvite => "",
            MailType.GuildJoin or MailType.GuildOut => string.Format(heading, mail.Message.AsPlain()),
            MailType.GMReward => mail.Message,
            _ when rewardItem_ is not null => string.Format(
                UILocalization.GetCultureInfo(),
                ItemText.zorSystemString(),
                NameOf(rewardItem_),
                mail.Attachment!.Count
            ),
            MailType.GMReward3 => mail.Message,
            MailType.OutBoxMail01 => OverflowText.zorSystemString(),
            _ => mail.Guild?.Notice is { } notice
                ? (notice.Length > LongestNotice ? notice[..LongestNotice] + "..." : notice).AsPlain()
                : "",
        };
        mailTitle_.SceneObject.SetActive(mailTitle_.text != "");
        mailDesc_.SceneObject.SetActive(mailDesc_.text != "");
        buttonText_.SetSystemString(
            type switch
            {
                MailType.GuildInvite => ReadText,
                MailType.GuildJoin or MailType.GuildOut or MailType.GMReward3 => Texts.Ok,
                _ => ReceiveText,
            }
        );
        QelIcon?.At("contents").Get(row.ContentsIcon, mailTypeImage_);
    }

    private void ShowCard(Mail mail)
    {
        iconTrans_.SceneObject.SetActive(rewardItem_ is not null);
        if (rewardItem_ is not { } item) return;
        if (itemCard_ == null) itemCard_ = uItemCard.CreateUI(iconTrans_, uItemCard.Size.Small);
        if (item.eSubType == ItemSubType.HeroLink) uItemCardFunc.InitHero(itemCard_!, item.TypeValue, applyMaxStar: true);
        else if (item.eItemType == ItemType.Equipment) uItemCardFunc.InitEquipItem(itemCard_!, item, item.Seal);
        else uItemCardFunc.InitItem(itemCard_!, item.Index, mail.Attachment!.Count);
        itemCard_!.onClick_ = OnClick_RewardTooltip;
    }

    private void SetTextRemainTime(Mail mail)
    {
        const int Hour = 60, Day = 24 * Hour;
        long minutes = (long)(mail.ExpireTime - TimeHelper.GetUtcNow()).TotalMinutes;
        bool shows = IsShowRemainTime(mail.Type) && minutes >= 0;
        var (text, count) = minutes switch
        {
            < Hour => (MinutesLeft, minutes),
            < Day => (HoursLeft, minutes / Hour + 1),
            _ => (DaysLeft, minutes / Day),
        };
        var colours = DesignConfig.UIConfig.MailTimeColor;
        timeIcon_.SceneObject.SetActive(shows);
        mailRemainTime_.text = shows ? string.Format(text.zorSystemString(), count) : "";
        timeIcon_.Color = mailRemainTime_.Color = minutes < Hour ? colours.GetRedColor() : colours.GetNormalColor();
    }
}
