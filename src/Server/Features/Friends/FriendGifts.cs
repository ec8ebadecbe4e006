/*
 * Pays friend coins for daily gifts and for showing a hero to friends. Give and Take work out the
 * coins for one friend and note the friend in the player's FriendDay, so a second try on the same
 * day brings 0. Pay then grants the total in one go. Showing a hero instead mails coins to each
 * friend who is no sample player, and pays the player as much as fits.
 */
using Qel.Consts;

namespace Server.Features;

/// <summary>One friend has got the day's gift.</summary>
internal sealed record GiftSent : Deed;

/// <summary>The coins that friends bring: daily gifts, and showing a hero. Sample players give every day.</summary>
internal sealed class FriendGifts : Feature
{
    protected override void Open()
    {
        On<FriendSendPointReq, FriendSendPointResp>(Exchange);
        // Friends already served today add 0, so asking again is harmless and answers with a total
        // of 0.
        On<FriendSendPointAllReq>((player, _) => new FriendSendPointAllResp
        {
            TotalPoint = Pay(player, FriendsOf(player).Sum(friend => Give(player, friend) + Take(player, friend))),
        });
        On<FriendShowReq>(Show);
    }

    /// <summary>
    /// Sample players have no entry written for their gifts; they simply count as having given.
    /// </summary>
    public static bool HasGiven(Player giver, Player taker) => giver.IsSample || FriendDay.Of(giver).GivenTo.Contains(taker.Id);

    private List<Player> FriendsOf(Player player) => player.Own<FriendBook>().Friends.ConvertAll(id => Players[id]);

    /// <summary>The client works out the coins from what it asks for, so asking for more than is due is refused.</summary>
    private void Exchange(Player player, FriendSendPointReq request)
    {
        var friend = FriendsOf(player).Find(other => other.Id == request.FriendId) ?? throw Refuse(ResultCode.NotFoundKey);
        int given = request.Send ? Give(player, friend) : 0, taken = request.Recv ? Take(player, friend) : 0;
        // Each part that was asked for must have brought coins. If both are asked but today's gift
        // was already sent, given is 0 while Send is true, and the whole request is refused.
        Require(given > 0 == request.Send && taken > 0 == request.Recv, ResultCode.IllegalCondition);
        Pay(player, given + taken);
    }

    private static int Give(Player player, Player friend)
    {
        // Only the first gift of the day to this friend is reported, so repeats can't raise
        // whatever counts GiftSent.
        if (!Once(FriendDay.Of(player).GivenTo, friend)) return 0;
        player.Report(new GiftSent());
        return FriendConst.FriendSendPoint;
    }

    /// <summary>
    /// The order matters: Once notes the friend as taken from, so it may run only when the friend
    /// has really given. Otherwise an early try would use up the day's gift.
    /// </summary>
    private static int Take(Player player, Player friend) =>
        HasGiven(friend, player) && Once(FriendDay.Of(player).TakenFrom, friend) ? FriendConst.FriendReceivePoint : 0;

    private static bool Once(List<long> today, Player friend)
    {
        if (today.Contains(friend.Id)) return false;
        today.Add(friend.Id);
        return true;
    }

    private static int Pay(Player player, int coins, int reason = Reason.FriendPoint)
    {
        // The sum is paid whole or refused; it isn't cut down to the room left.
        Require(coins <= player.RoomFor(ItemCode.FriendCoin), ResultCode.FriendPointLimit);
        if (coins > 0) player.Grant(ItemCode.FriendCoin, coins, reason);
        return coins;
    }

    private FriendShowResp Show(Player player, FriendShowReq request)
    {
        var hero = player.Hero(request.HeroId) ?? throw Refuse(ResultCode.NotFoundKey);
        // The counter is raised before it is compared, so showing number FriendShowMax still
        // passes and the next is refused.
        Require(++FriendDay.Of(player).Shown <= FriendConst.FriendShowMax, ResultCode.FriendShowCountLimit);
        var friends = FriendsOf(player);
        foreach (var friend in friends.Where(static friend => !friend.IsSample))
        {
            friend.SendMail(MailType.FriendShow, new Prize(ItemCode.FriendCoin, FriendConst.FriendShowPoint)).HeroShow =
                new() { UserName = player.Profile.Nickname, Unit = hero.Unit, Evolve = hero.Evolve };
        }
        // Unlike a gift, this payment is cut to the room left, so a player whose coins are full
        // can still show a hero and gets 0.
        int fits = (int)Math.Min(FriendConst.FriendShowPoint, player.RoomFor(ItemCode.FriendCoin));
        return new() { NumFriends = friends.Count, FriendCoin = Pay(player, fits, Reason.FriendShow) };
    }
}
