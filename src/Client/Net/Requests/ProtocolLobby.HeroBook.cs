/*
 * Loads and changes what players say of heroes, and fills the books of heroes, monsters and
 * relations. Ratings and catalogs are kept in HeroLogic and relation rewards in Relationship,
 * while comments go straight to the open comment board. Writing, removing or liking a comment
 * makes the board reload its list, and saving a rating asks for all ratings again. The answer may
 * arrive after a window has closed, so windows are checked for null before use.
 */
using System.Collections;
using Halvex;
using Qel.Flags.Logic;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using HeroLogic = Qel.Logics.Hero;
using ItemKind = Qel.Objects.Item.ItemType;

/// <summary>What players say of the heroes, and the books of heroes, monsters and relations.</summary>
public static partial class ProtocolLobby
{
    /// <summary>
    /// Has to match the fields Hero1 to Hero5 of RelationshipRewardAddReq, which are filled by
    /// index.
    /// </summary>
    private const int RelationHeroes = 5;

    /// <summary>
    /// Looked up anew at each use, so a board that was closed or reopened during a request is not
    /// held on to.
    /// </summary>
    private static uHeroDetail_Comment? CommentBoard => OpenWindow<uHeroDetail_Comment>(eUIType.lobby_HeroDetail_Comment);

    /// <summary>Opens the board of a hero or, for an update, brings its average up to date.</summary>
    public static IEnumerator RequestHeroRating(Coroutine task, int heroUnit, bool update) =>
        Ask<HeroRatingLoadResp>(task, new HeroRatingLoadReq(), answer =>
        {
            var heroes = HeroLogic.instance;
            // The request names no hero and brings the whole list, so old ratings are cleared
            // first and none outlives its entry on the server.
            heroes.ClearHeroRating();
            foreach (var known in answer.RankList ?? []) heroes.AddHeroRating(known);
            // A hero missing from the list gets a local rating with its tier as TotalStars, so the
            // board can still open. It is not added to HeroLogic.
            if (heroes.GetHeroRating(heroUnit) is not { } rating)
            {
                QelDebug.LogError($"{heroUnit} 히어로가 heroRating에 존재하지 않습니다!");
                rating = new HeroRating { HeroUnit = heroUnit, TotalStars = UnitTable.GetData(heroUnit).Tier };
            }
            if (!update)
            {
                UIManager.OpenUI<uHeroDetail_Comment>(eUIType.lobby_HeroDetail_Comment, board =>
                {
                    // The board is initialised only in this callback, once the UI has delivered
                    // it.
                    if (board != null) board.Init(rating);
                });
                return;
            }
            var open = CommentBoard;
            // An update never opens the board: if the player has closed it, only the stored
            // ratings change.
            if (open != null) open.RefreshRank(rating.AvgStars);
        });

    public static IEnumerator RequestHeroRatingSave(Coroutine task, int heroUnit, byte stars) =>
        Ask<HeroRatingSaveResp>(task, new HeroRatingSaveReq { HeroUnit = heroUnit, Stars = stars }, _ =>
        {
            UIManager.CloseUI(eUIType.lobby_HeroCommentScorePopup);
            // Asks with update set to true, so the average on the open board changes without the
            // board being opened again.
            HeroLogic.instance.RequestHeroRating(heroUnit, true);
        });

    public static IEnumerator RequestHeroCommentLoad(Coroutine task, int heroUnit, int sortType) =>
        Ask<HeroCommentLoadResp>(task, new HeroCommentLoadReq { HeroUnit = heroUnit, SortType = sortType }, answer =>
        {
            var board = CommentBoard;
            // The comments are copied into a new collection, and a null list becomes an empty one.
            // The sort type goes along so that the board knows the order it was given.
            if (board != null) board.ApplyFilter([.. answer.CommentList ?? []], sortType);
        });

    /// <summary>
    /// The new comment is not inserted locally; the board reloads its list instead, as it does
    /// after removing and liking.
    /// </summary>
    public static IEnumerator RequestHeroCommentWrite(Coroutine task, int heroUnit, string text) =>
        Ask<HeroCommentWriteResp>(task, new HeroCommentWriteReq { HeroUnit = heroUnit, Text = text }, static _ => RefreshComments());

    public static IEnumerator RequestHeroCommentRemove(Coroutine task, long postId) =>
        Ask<HeroCommentRemoveResp>(task, new HeroCommentRemoveReq { PostId = postId }, static _ => RefreshComments());

    public static IEnumerator RequestHeroCommentLike(Coroutine task, long postId, bool like) =>
        Ask<HeroCommentLikeResp>(task, new HeroCommentLikeReq { PostId = postId, Like = like }, static _ => RefreshComments());

    public static IEnumerator RequestHeroCatalog(Coroutine task, Action? callback)
    {
        return Ask<HeroCatalogResp>(task, new HeroCatalogReq(), answer =>
        {
            // The heroes are stored before Finish reports the catalog as known.
            HeroLogic.instance.SetCatalogHeroList(answer.UnitLists);
            Finish(true);
        }, _ => Finish(false));

        void Finish(bool known)
        {
            // False after a refusal, which tells a catalog that was not loaded from one that is
            // loaded but empty.
            HeroLogic.instance.InitCollectionList = known;
            // Marked as received after a refusal too, and before the callback, which may rely on
            // it.
            ReceiveLogicData.SetReceived(eDataType.CatalogHero);
            callback?.Invoke();
        }
    }

    public static IEnumerator RequestMonsterCatalog(Coroutine task, Action? callback) =>
        Ask<MonsterCatalogResp>(task, new MonsterCatalogReq(), static answer =>
        {
            HeroLogic.instance.SetCatalogMonsterList(answer.MonsterLists);
            // Cleared only after a successful load, so a refusal leaves the mark for another fetch
            // in place. The callback is passed as after and not called from here, so it does not
            // depend on consent.
            HeroLogic.instance.RefreashCatalogMonster = false;
            Notification.instance.SetFlag(eNotificationType.Book_LearningReward, false);
        }, after: callback, quietly: callback is null);

    public static IEnumerator RequestMonsterCatalogRankUp(Coroutine task, int unit, int rank, Action? callback) =>
        Ask<MonsterCatalogRankUpResp>(task, new MonsterCatalogRankUpReq { MonsterUnit = unit, Rank = (byte)rank }, answer =>
        {
            // Unit and rank are taken from the answer, not from the parameters, so the book shows
            // what the server has stored.
            HeroLogic.instance.SetCatalogMonsterRank(answer.MonsterUnit, answer.Rank);
            callback?.Invoke();
        });

    public static IEnumerator RequestRelationship(Coroutine task, Action? callback) =>
        Ask<RelationshipRewardListResp>(task, new RelationshipRewardListReq(), static answer =>
        {
            // A null list becomes an empty one, meaning that no relation reward has been
            // collected. Without a repository the list is not kept.
            if (Relationship.instance.Repository is { } repository) repository.RelationshipRewards = answer.RelationshipRewards ?? [];
            Relationship.instance.IsSetting = true;
            Notification.instance.SetFlag(eNotificationType.Book_ConnectionReward, false);
        }, after: callback, quietly: callback is null);

    public static IEnumerator RequestRelationshipRewardAdd(Coroutine task, int relationId, List<int> hero, Action? callback)
    {
        int[] five = new int[RelationHeroes];
        // Stops at the shorter of the two: heroes 7 and 9 give 7, 9, 0, 0, 0, and a sixth hero
        // would be left out.
        for (int i = 0; i < five.Length && i < hero.Count; i++) five[i] = hero[i];
        var request = new RelationshipRewardAddReq
        {
            RelationId = relationId, Hero1 = five[0], Hero2 = five[1], Hero3 = five[2], Hero4 = five[3], Hero5 = five[4],
        };
        return Ask<RelationshipRewardAddResp>(task, request, answer =>
        {
            // The reward is booked before the popup opens, so the popup only displays it and may
            // fail without loss.
            ItemHelper.ProcessReward(answer.RewardItemId, answer.RewardItemCount);
            UIManager.OpenUI<uRewardPopup>(eUIType.lobby_RewardPopup, popup =>
            {
                if (popup == null) return;
                popup.SetTitle(Texts.RewardReceived);
                popup.SetRewards(ItemKind.Item, answer.RewardItemId, answer.RewardItemCount, null);
            });
            // The collected reward is entered locally, with the client's UTC time, so the book
            // knows it without fetching the list again.
            Relationship.instance.AddRelationshipReward(new()
            {
                Unit = relationId, ItemId = answer.RewardItemId, ItemCount = answer.RewardItemCount, RewardTime = TimeHelper.GetUtcNow(),
            });
            callback?.Invoke();
        });
    }

    private static void RefreshComments()
    {
        var board = CommentBoard;
        // With no board open there is nothing to refresh.
        if (board != null) board.RefreshList();
    }
}
