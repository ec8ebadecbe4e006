using Qel.Logics;
using Qel.Shared;

/// <summary>How the player has sorted the heroes. While a lesson leads him to the list, it stands as the lesson expects it.</summary>
public partial class HeroSortInfo
{
    private const string sortKey_ = "heroSortKey", sortDescendKey_ = "heroSortDescendKey";
    private const int UsualSort = 3;

    private HeroFilter? filter_;

    public static HeroSortInfo Instance { get; private set; } = new();

    static HeroSortInfo() => Host.World.OnReset(static () => Instance = new());

    public HeroFilter filter => filter_ ??= new HeroFilter();

    public int sortType
    {
        get => IsTutorial ? UsualSort : QelPlayerPrefs.GetInt(sortKey_, UsualSort);
        set => QelPlayerPrefs.SetInt(sortKey_, value);
    }

    public int sortDescend
    {
        get => IsTutorial ? 0 : QelPlayerPrefs.GetInt(sortDescendKey_, 0);
        set => QelPlayerPrefs.SetInt(sortDescendKey_, value);
    }

    private static bool IsTutorial => Tutorial.instance is { IsLed: true } lessons && lessons.IsExistPlayList(TutorialType.HeroLevelUp);

    public void DestroyFilter() => filter_ = null;
}
