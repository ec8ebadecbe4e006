namespace Server.Features;

/// <summary>Shows what was sent to the player and hands it over.</summary>
internal sealed class Mailboxes : Feature
{
    protected override void Open()
    {
        On<MailBoxReq>(static (player, _) => new MailBoxResp { MailBox = Waiting(player) });
        On<MailReceiveReq>(Receive);
    }

    public static List<Mail> Waiting(Player player) => player.Own<Mailbox>().Mails.FindAll(mail => mail.ExpireTime > player.Realm.Now);

    private static MailReceiveResp Receive(Player player, MailReceiveReq request)
    {
        var mail = Waiting(player).Find(mail => mail.Id == request.Id) ?? throw Refuse(ResultCode.NotFoundKey);
        var answer = new MailReceiveResp { Id = mail.Id };
        var reward = mail.Attachment;
        if (reward is { Type: RewardType.Item } && ItemTable.table_.FindData(reward.Id) is { eSubType: ItemSubType.SelectTicket_MailItem } ticket)
        {
            answer.Rewards = Give(player, [Boxes.Choose(ticket.TypeValue, request.GroupIndex, request.SelectRewardId)], Reason.SelectMailBox);
            if (--reward.Count > 0) return answer;
        }
        else if (reward is { Type: RewardType.Item } && ItemTable.GetData(reward.Id).eItemType is (ItemType.HeroInven or ItemType.EquipInven) and var storage)
            Enlarge(player, storage == ItemType.HeroInven ? ExpansionType.Hero : ExpansionType.Inven, reward.Count);
        else if (reward is not null) answer.Rewards = Give(player, [PrizeOf(reward)], Reason.MailBox);
        player.Own<Mailbox>().Mails.RemoveAll(held => held.Id == mail.Id);
        return answer;
    }

    /// <summary>What doesn't fit stays in its mail, rather than coming back in another.</summary>
    private static Rewards Give(Player player, List<Prize> prizes, int reason)
    {
        Require(prizes.TrueForAll(prize => prize.IsUnit || prize.Count <= player.RoomFor(prize.Index)), ResultCode.ReachedLimit);
        return player.Grant(prizes, reason);
    }

    /// <summary>A storage that is as large as it gets stays so; the client asks afterwards what came of it.</summary>
    private static void Enlarge(Player player, ExpansionType type, int steps)
    {
        int last = ExpansionTable.table_.Values.Where(row => row.eExpansionType == type).Max(static row => row.Step);
        if (type == ExpansionType.Hero) player.User.HeroInvenStep = (short)Math.Min(last, player.User.HeroInvenStep + steps);
        else player.User.InvenStep = (short)Math.Min(last, player.User.InvenStep + steps);
    }

    private static Prize PrizeOf(Reward reward) =>
        reward.Type == RewardType.Item && ItemTable.table_.FindData(reward.Id) is { eSubType: ItemSubType.HeroLink } link
            ? new(link.TypeValue, reward.Count, reward.Evolve, reward.Seal, IsUnit: true)
            : new(reward.Id, reward.Count, reward.Evolve, reward.Seal, IsUnit: reward.Type == RewardType.Hero);
}
