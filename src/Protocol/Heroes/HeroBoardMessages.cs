/*
 * Lets players rate heroes with stars and write comments that can be liked or disliked. Ratings
 * and comments refer to HeroUnit and not to a HeroId, so they concern the unit as such rather than
 * one player's copy of it. Once a comment is written, removing or liking it takes only its PostId.
 * Each response is numbered one above its request.
 */
using Halvex;

namespace Qel.Shared;

[Message(2600)] public partial class HeroRatingLoadReq : Request;

[Message(2601)]
public partial class HeroRatingLoadResp : Response
{
    public partial List<HeroRating>? RankList { get; set; }
}

[Message(2602)]
public partial class HeroRatingSaveReq : Request
{
    public partial int HeroUnit { get; set; }
    public partial byte Stars { get; set; }
}

[Message(2603)]
public partial class HeroRatingSaveResp : Response
{
    /// <summary>
    /// Holds the unit's rating as a whole, since HeroRating has no field for the stars that one
    /// player gave.
    /// </summary>
    public partial HeroRating? Rank { get; set; }
}

[Message(2604)]
public partial class HeroCommentLoadReq : Request
{
    public partial int HeroUnit { get; set; }
    public partial int SortType { get; set; } // a HeroCommentSortType
}

[Message(2605)]
public partial class HeroCommentLoadResp : Response
{
    public partial List<HeroComment>? CommentList { get; set; }
}

[Message(2606)]
public partial class HeroCommentWriteReq : Request
{
    public partial int HeroUnit { get; set; }
    public partial string Text { get; set; }
}

[Message(2607)]
public partial class HeroCommentWriteResp : Response
{
    public partial HeroComment? Comment { get; set; }
}

[Message(2608)]
public partial class HeroCommentRemoveReq : Request
{
    public partial long PostId { get; set; }
}

[Message(2609)] public partial class HeroCommentRemoveResp : Response;

[Message(2610)]
public partial class HeroCommentLikeReq : Request
{
    public partial long PostId { get; set; }
    /// <summary>
    /// With two values only, the request cannot express taking a vote back.
    /// </summary>
    public partial bool Like { get; set; } // false is a dislike
}

[Message(2611)] public partial class HeroCommentLikeResp : Response;

[Record]
public partial class HeroRating : Cell
{
    public partial int HeroUnit { get; set; }
    public partial long TotalStars { get; set; }
    public partial float AvgStars { get; set; }
    public partial int Count { get; set; }
}

[Record]
public partial class HeroComment : Cell
{
    public partial long PostId { get; set; }
    public partial int HeroUnit { get; set; }
    public partial long UserId { get; set; }
    public partial string Text { get; set; }
    public partial DateTime Time { get; set; }
    public partial int LikeCount { get; set; }
    public partial int DislikeCount { get; set; }
}

[Constants]
public static partial class HeroCommentSortType
{
    /// <summary>
    /// The values start at 1, so a SortType of 0 matches none of them. They are sbyte and widen to
    /// the int of HeroCommentLoadReq.SortType without a cast.
    /// </summary>
    public const sbyte Time = 1;
    public const sbyte Like = 2;
    public const sbyte UserId = 3;
}
