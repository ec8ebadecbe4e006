using Qel.Shared;

namespace Qel.Logics;

/// <remarks>The heroes that the player has had, the monsters he has beaten, and what players say of the heroes.</remarks>
public partial class Hero
{
    /// <summary>The catalog of heroes has come from the server.</summary>
    public bool InitCollectionList
    {
        get;
        set
        {
            field = value;
            if (!value) GetCatalogHeroList().Clear();
        }
    }

    /// <summary>The monsters must be fetched before they are shown.</summary>
    public bool RefreashCatalogMonster { get; set; } = true;
    public bool IsMonsterCatalogInit { get; private set; }

    public Dictionary<int, HeroRating> HeroRating => HeroRepository.heroesRating_;

    public static void RequestCatalogHero() => ClientCoroutine.Start(ProtocolLobby.RequestHeroCatalog, (Action?)null);

    public void SetCatalogHeroList(List<int>? list) => HeroRepository.catalogHeroList = list ?? [];
    public List<int> GetCatalogHeroList() => HeroRepository.catalogHeroList;
    public bool ExistCatalogHero(int unitID) => GetCatalogHeroList().Contains(unitID);

    public void AddCatalogHero(int unitID)
    {
        if (ExistCatalogHero(unitID)) return;
        GetCatalogHeroList().Add(unitID);
        Notification.BroadNotificationUpdate(eNotificationType.Book_ConnectionReward);
        Notification.BroadNotificationUpdate(eNotificationType.Book_ConnectionRewardSlot);
    }

    public List<MonsterInfo> GetCatalogMonsterList() => HeroRepository.catalogMonsterList;
    public MonsterInfo? GetCatalogMonster(int unitID) => GetCatalogMonsterList().Find(monster => monster?.Unit == unitID);
    public void SetCatalogMonsterRank(int unit, byte rank) => GetCatalogMonster(unit)?.Rank = rank;

    public void SetCatalogMonsterList(List<MonsterInfo>? list)
    {
        HeroRepository.catalogMonsterList = list ?? [];
        OnMonstersChanged();
    }

    public void AddCatalogMonster(UnitReward monster)
    {
        if (GetCatalogMonster(monster.Unit) is { } known) known.Count++;
        else GetCatalogMonsterList().Add(new() { Unit = monster.Unit, Rank = 0, Count = 1 });
        OnMonstersChanged();
    }

    /// <summary>From now on the red dot follows from the list, not from what the server said of it.</summary>
    private void OnMonstersChanged()
    {
        IsMonsterCatalogInit = true;
        Notification.instance.SetFlag(eNotificationType.Book_LearningReward, false);
    }

    private void ForgetCatalogs()
    {
        InitCollectionList = IsMonsterCatalogInit = false;
        RefreashCatalogMonster = true;
        GetCatalogMonsterList().Clear();
        ClearHeroRating();
    }

    public void ClearHeroRating() => HeroRating.Clear();
    public void AddHeroRating(HeroRating rating) => HeroRating.TryAdd(rating.HeroUnit, rating);
    public HeroRating? GetHeroRating(int heroUnit) => HeroRating.GetValueOrDefault(heroUnit);

    public void RequestHeroRating(int heroUnit, bool update)
    {
        if (IsUnit(heroUnit)) ClientCoroutine.Start(ProtocolLobby.RequestHeroRating, heroUnit, update);
    }

    public void RequestHeroRatingSave(int heroUnit, byte stars)
    {
        if (IsUnit(heroUnit)) ClientCoroutine.Start(ProtocolLobby.RequestHeroRatingSave, heroUnit, stars);
    }

    public void RequestHeroCommentLoad(int heroUnit, int type)
    {
        if (IsUnit(heroUnit)) ClientCoroutine.Start(ProtocolLobby.RequestHeroCommentLoad, heroUnit, type);
    }

    public void RequestHeroCommentWrite(int heroUnit, string? text)
    {
        if (IsUnit(heroUnit) && Holds(!string.IsNullOrEmpty(text), "comment text is null!"))
            ClientCoroutine.Start(ProtocolLobby.RequestHeroCommentWrite, heroUnit, text!);
    }

    public void RequestHeroCommentRemove(long postId)
    {
        if (IsPost(postId)) ClientCoroutine.Start(ProtocolLobby.RequestHeroCommentRemove, postId);
    }

    public void RequestHeroCommentLike(long postId, bool like)
    {
        if (IsPost(postId)) ClientCoroutine.Start(ProtocolLobby.RequestHeroCommentLike, postId, like);
    }

    private static bool IsUnit(int heroUnit) => Holds(heroUnit >= 0, "HeroUnit is not exist zero!");
    private static bool IsPost(long postId) => Holds(postId >= 0, $"PostID is not exist!(PostID : {postId})");

    private static bool Holds(bool condition, string error)
    {
        if (!condition) QelDebug.LogError(error);
        return condition;
    }
}
