/*
 * Keeps star ratings and comments for hero units. The ratings of all units lie in one HeroStars
 * record, while each comment is a HeroPost stored under its PostId, which is how votes and
 * removals find it. Sums, averages and like counts are worked out from the single ratings and
 * votes, so a changed opinion replaces the old one.
 */
namespace Server.Features;

/// <summary>The stars of all players, by unit and player.</summary>
[Saved("hero_ratings")]
public sealed class HeroStars
{
    /// <summary>
    /// The outer key is the unit, the inner key the player's id, and the value his stars.
    /// </summary>
    public Dictionary<int, Dictionary<long, int>> OfUnit { get; set; } = [];
}

/// <summary>A comment, under its own number.</summary>
[Saved("hero_comment")]
public sealed class HeroPost
{
    public HeroComment Comment { get; set; } = new();

    /// <summary>Who has voted, and whether he liked it.</summary>
    public Dictionary<long, bool> Votes { get; set; } = [];
}

/// <summary>What players think of the heroes. Each has one rating of a unit and one vote on a comment, and may change them.</summary>
internal sealed class Ratings : Feature
{
    /// <summary>
    /// The second limit counts for each unit separately, and removing a comment frees a place.
    /// </summary>
    private const int MostListed = 100, MostOfOnePlayer = 20;

    protected override void Open()
    {
        On<HeroRatingLoadReq>((_, _) => new HeroRatingLoadResp { RankList = [.. UnitTable.table_.Values.Where(IsRated).Select(unit => RatingOf(unit.Index))] });
        On<HeroRatingSaveReq>(Rate);
        On<HeroCommentLoadReq>((p, r) => new HeroCommentLoadResp { CommentList = [.. Comments(p, r).Take(MostListed)] });
        On<HeroCommentWriteReq>(Write);
        On<HeroCommentLikeReq, HeroCommentLikeResp>((p, r) =>
        {
            var post = Post(r.PostId);
            post.Votes[p.Id] = r.Like;
            // Both counts are taken anew from the votes: with 5 votes, 3 of them likes, 2 dislikes
            // remain. A player who changes his mind thus moves from one count to the other.
            post.Comment.LikeCount = post.Votes.Count(static vote => vote.Value);
            post.Comment.DislikeCount = post.Votes.Count - post.Comment.LikeCount;
        });
        On<HeroCommentRemoveReq, HeroCommentRemoveResp>((p, r) =>
        {
            Require(Post(r.PostId).Comment.UserId == p.Id);
            Store.Remove<HeroPost>(r.PostId);
        });
    }

    /// <summary>
    /// A missing unit compares as null and counts as not rated, so callers may pass the result of a
    /// failed lookup.
    /// </summary>
    private static bool IsRated(UnitTable? unit) => unit?.eType == UnitType.Hero;

    private HeroPost Post(long id) => Store.Find<HeroPost>(id) ?? throw Refuse(ResultCode.NotFoundKey);

    private HeroRating RatingOf(int unit)
    {
        var stars = Store.Get<HeroStars>().OfUnit.GetValueOrDefault(unit) ?? [];
        // DefaultIfEmpty puts in a single 0, because Average throws on an empty sequence; Count
        // stays 0. Stars of 5, 4 and 4 give a total of 13 and an average of about 4.33.
        return new() { HeroUnit = unit, Count = stars.Count, TotalStars = stars.Values.Sum(), AvgStars = (float)stars.Values.DefaultIfEmpty().Average() };
    }

    private HeroRatingSaveResp Rate(Player player, HeroRatingSaveReq request)
    {
        Require(IsRated(UnitTable.table_.FindData(request.HeroUnit)) && request.Stars is >= 1 and <= RatingRules.MostStars, ResultCode.InvalidParameter);
        var all = Store.Get<HeroStars>().OfUnit;
        all.TryAdd(request.HeroUnit, []);
        all[request.HeroUnit][player.Id] = request.Stars;
        return new() { Rank = RatingOf(request.HeroUnit) };
    }

    private IEnumerable<HeroComment> Comments(Player player, HeroCommentLoadReq request)
    {
        // The order by PostId matters for the likes too: OrderByDescending is stable, so comments
        // with equal likes keep it.
        var newest = Store.All<HeroPost>().Select(static post => post.Comment).Where(comment => comment.HeroUnit == request.HeroUnit)
            .OrderByDescending(static comment => comment.PostId);
        return request.SortType switch
        {
            HeroCommentSortType.Like => newest.OrderByDescending(static comment => comment.LikeCount),
            HeroCommentSortType.UserId => newest.Where(comment => comment.UserId == player.Id),
            _ => newest,
        };
    }

    private HeroCommentWriteResp Write(Player player, HeroCommentWriteReq request)
    {
        string text = request.Text.Trim();
        // The length is taken after trimming, so a text of blanks is refused.
        Require(IsRated(UnitTable.table_.FindData(request.HeroUnit)) && text.Length is > 0 and <= RatingRules.LongestComment, ResultCode.InvalidParameter);
        int written = Store.All<HeroPost>().Count(post => post.Comment.UserId == player.Id && post.Comment.HeroUnit == request.HeroUnit);
        Require(written < MostOfOnePlayer, ResultCode.ReachedLimit);
        var comment = new HeroComment { PostId = player.NextSerial(), HeroUnit = request.HeroUnit, UserId = player.Id, Text = Realm.ChatSlang.Filter(text), Time = Now };
        Store.Put(comment.PostId, new HeroPost { Comment = comment });
        return new() { Comment = comment };
    }
}
