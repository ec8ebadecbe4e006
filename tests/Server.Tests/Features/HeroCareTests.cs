/*
 * Checks the refusals around hero care by sending requests that each break one rule and comparing
 * the result code. Hero and Give put heroes and items straight into the player's possession, so a
 * test reaches the state it needs without earning it. Several tests then send an accepted request
 * and repeat it or go one step further, to show that a limit lies exactly there. The last test
 * also restarts the server to see that ratings and comments are kept.
 */
using System.IO.Compression;
using Server.Features;

namespace Server.Tests.Features;

/// <summary>What the server refuses of gear, costumes, skills, the collection and comments. The journeys play what it accepts.</summary>
public class HeroCareTests : ServerWorld
{
    private const int Knight = 101, Mage = 301, Sword = 20401, KnightCostume = 41013, KnightStarCostume = 41011, Monster = 2001;

    /// <summary>
    /// Runs inside Realm.Change and returns the id of the new hero, which is what requests refer
    /// to; each call adds another hero, even for the same unit.
    /// </summary>
    private long Hero(int unit, int stars, bool seal = false) => Realm.Change(() => Me.AddHero(UnitTable.GetData(unit), stars, seal).HeroId);

    /// <summary>
    /// Returns what was granted, because a piece of gear is addressed by the serial it gets there
    /// and not by its item code.
    /// </summary>
    private Rewards Give(int code, int count = 1) => Realm.Change(() => Me.Grant(code, count, Reason.None));

    /// <summary>
    /// Each row breaks one rule. An unsealed four-star knight with the sword in the weapon slot is
    /// the base case: the rows swap in a mage, take away a star, seal the hero or name the helm
    /// slot.
    /// </summary>
    [Theory]
    [InlineData(Mage, 4, false, ItemSubType.Weapon, ResultCode.InsufficientUnitBattleType)]
    [InlineData(Knight, 3, false, ItemSubType.Weapon, ResultCode.InsufficientHeroEvolve)]
    [InlineData(Knight, 4, true, ItemSubType.Weapon, ResultCode.ErrSealed)]
    [InlineData(Knight, 4, false, ItemSubType.Helm, ResultCode.ErrGearPos)]
    public void A_piece_goes_only_into_its_slot_on_a_hero_whom_it_fits(int unit, int stars, bool seal, ItemSubType slot, int refusal) => Assert.Equal(refusal,
        Refused(new EquipItemEquipReq { HeroId = Hero(unit, stars, seal), EquipType = (short)slot, Serial = Give(Sword).EquipItems![0].Serial }));

    [Fact]
    public void A_costume_must_be_owned_made_for_the_hero_and_earned()
    {
        long knight = Hero(Knight, 4);
        // The costume is refused before it is given. Afterwards ownership is no longer the
        // obstacle, so the next two codes come from the wrong hero and from too few stars.
        Assert.Equal(ResultCode.InsufficientItem, Refused(new HeroSkinReq { HeroId = knight, Skin = KnightCostume }));
        Give(KnightCostume);
        Give(KnightStarCostume);
        Assert.Equal(ResultCode.InsufficientUnitOnly, Refused(new HeroSkinReq { HeroId = Hero(Mage, 4), Skin = KnightCostume }));
        Assert.Equal(ResultCode.InsufficientHeroEvolve, Refused(new HeroSkinReq { HeroId = knight, Skin = KnightStarCostume }));
    }

    [Fact]
    public void A_skill_rises_one_level_at_a_time_up_to_its_cap()
    {
        long knight = Hero(Knight, 4);
        // Ample stones and gold, so that no step fails for lack of means and the stones spent can
        // be added up.
        Give(ItemCode.SkillStone, 5000);
        Give(ItemCode.Gold, 50_000_000);
        HeroSkillUpReq To(int level) => new() { HeroId = knight, SkillId = UnitTable.GetData(Knight).ActSkill, SkillLevel = level };
        // SkillLevel is the level wanted, not a number of steps. A new hero stands at 1, so asking
        // for 3 skips a level.
        Assert.Equal(ResultCode.InvalidParameter, Refused(To(3)));
        // The range starts at 2 and has cap - 1 entries, so it ends at the cap: a cap of 5 would
        // give 2, 3, 4, 5. Sum sends the requests in that order, and each answer tells the stones
        // it took.
        int cap = HeroRules.SkillCap(4, 0), spent = Enumerable.Range(2, cap - 1).Sum(level => Ask<HeroSkillUpResp>(To(level)).ResItems);
        Assert.Equal(ResultCode.ReachedLimit, Refused(To(cap + 1)));
        Assert.Equal(5000 - spent, Me.Count(ItemCode.SkillStone));
    }

    [Fact]
    public void The_collection_pays_only_what_is_earned_and_only_once()
    {
        // Twelve kills are enough for rank 1 but not for rank 2, so the second request must fail.
        Realm.Change(() => Me.CountMonsters(Enumerable.Repeat(Monster, 12)));
        Assert.Equal(1, Ask<MonsterCatalogRankUpResp>(new MonsterCatalogRankUpReq { MonsterUnit = Monster }).Rank);
        Assert.Equal(ResultCode.ErrMonsterRank, Refused(new MonsterCatalogRankUpReq { MonsterUnit = Monster }));
        Assert.Equal(ResultCode.InvalidParameter, Refused(new MonsterCatalogRankUpReq { MonsterUnit = Monster, Rank = 1 }));

        Assert.Equal(ResultCode.InvalidParameter, Refused(new RelationshipRewardAddReq { RelationId = 1, Hero1 = Knight }));
        // Owning every member of the relation at four stars earns its reward; the same request
        // then fails as already received.
        LearningBooks.MembersOf(RelationShipTable.GetData(1)).ForEach(unit => Hero(unit, 4));
        Ask<RelationshipRewardAddResp>(new RelationshipRewardAddReq { RelationId = 1 });
        Assert.Equal(ResultCode.HeroRewardReceived, Refused(new RelationshipRewardAddReq { RelationId = 1 }));
    }

    [Fact]
    public void Everybody_has_one_rating_and_one_vote_and_removes_only_his_own_words()
    {
        // The word list is written before the comment is posted, so that the filter has a word to
        // mask. The writer is closed before the archive, which completes the entry inside it.
        using (var lists = ZipFile.Open(Path.Combine(Folder, "texts.zip"), ZipArchiveMode.Create))
        using (var words = new StreamWriter(lists.CreateEntry("Words_CHAT.csv").Open())) words.WriteLine("darn");
        var other = LogIn("other");
        // The second rating of Me replaces the first: (5 + 2) / 2 = 3.5. Had all three counted,
        // the average would be 8 / 3.
        foreach (var (stars, by) in new[] { (1, Me), (5, Me), (2, other) }) Ask<HeroRatingSaveResp>(new HeroRatingSaveReq { HeroUnit = Knight, Stars = (byte)stars }, by);
        long post = Ask<HeroCommentWriteResp>(new HeroCommentWriteReq { HeroUnit = Knight, Text = "Darn sturdy." }).Comment!.PostId;
        // A later vote replaces the earlier one and a repeated like does not add up, so the three
        // requests end as 1 like and 0 dislikes.
        foreach (bool like in new[] { false, true, true }) Ask<HeroCommentLikeResp>(new HeroCommentLikeReq { PostId = post, Like = like }, other);
        Assert.Equal(ResultCode.InvalidParameter, Refused(new HeroCommentWriteReq { HeroUnit = Knight, Text = new('a', RatingRules.LongestComment + 1) }));
        Assert.Equal(ResultCode.InvalidParameter, Refused(new HeroCommentRemoveReq { PostId = post }, other));

        Restart();
        Assert.Equal(3.5f, Ask<HeroRatingLoadResp>(new HeroRatingLoadReq()).RankList!.Single(static rating => rating.HeroUnit == Knight).AvgStars);
        var comment = Assert.Single(Ask<HeroCommentLoadResp>(new HeroCommentLoadReq { HeroUnit = Knight }).CommentList!);
        // Masking ignores case, since the list holds "darn" and the text "Darn", and it puts one
        // star for each letter.
        Assert.Equal(("**** sturdy.", 1, 0), (comment.Text, comment.LikeCount, comment.DislikeCount));
        Ask<HeroCommentRemoveResp>(new HeroCommentRemoveReq { PostId = post });
        Assert.Empty(Ask<HeroCommentLoadResp>(new HeroCommentLoadReq { HeroUnit = Knight }).CommentList!);
        // Twenty comments fit although one was written before them, so a removed comment does not
        // count towards the limit. The twenty-first is refused.
        for (int i = 0; i < 20; i++) Ask<HeroCommentWriteResp>(new HeroCommentWriteReq { HeroUnit = Knight, Text = "Sturdy!" });
        Assert.Equal(ResultCode.ReachedLimit, Refused(new HeroCommentWriteReq { HeroUnit = Knight, Text = "Sturdy!" }));
    }
}
