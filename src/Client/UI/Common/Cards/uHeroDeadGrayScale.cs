/*
 * Turns a card's graphics grey or back by swapping their material, depending on whether the hero's
 * life in the maze is 0. Both ways of starting it ask for that life and pass an array of graphics
 * on to be painted. The one given a transform searches that anew on each call and then sets the
 * card's tier look too, while the other searches once and keeps the array.
 */
using Host;
using Qel.Logics;
using Qel.Shared;

/// <summary>Shows a card in grey while its hero has no life left in the labyrinth.</summary>
public class uHeroDeadGrayScale : QelScenelet
{
    private const int Life = 0;

    [Set] private Material? grayMaterial_;
    [Set] private Material? defaultMaterial_;

    private Graphic[]? images_;

    private Graphic[] Images => images_ ??= GetImages(Transform);

    private Graphic[] ParentsImages => images_ ??= GetImages(Transform.Parent is { } parent ? parent : Transform);

    private Material? GrayMaterial =>
        grayMaterial_ != null ? grayMaterial_ : grayMaterial_ = ResourcesManager.LoadMaterial(UIMaterials.Gray);

    private Material? DefaultMaterial =>
        defaultMaterial_ != null ? defaultMaterial_ : defaultMaterial_ = ResourcesManager.LoadMaterial(UIMaterials.Default);

    public static bool CheckDungeonType => Dungeon.instance.BattleDungeonType == DungeonType.Maze;

    /// <param name="parent">The card, or whatever shows the hero.</param>
    public void Init(long heroId, Transform parent)
    {
        bool isDead = IsDead(heroId);
        Show(GetImages(parent), isDead);
        // The graphics are painted by now, so a parent without a card, or a hero without a unit,
        // misses only the tier look.
        if (parent.GetComponent<uItemCard>() is not { } card || Qel.Logics.Hero.instance.GetHero(heroId)?.UnitTable is not { } unit) return;
        bool isAwake = unit.eSubType == SubType.Awake;
        if (isDead) card.SetTierDead_BottomTier(unit.Tier, isAwake);
        else card.SetTier_BottomTier(unit.Tier, isAwake);
    }

    public void Init(long heroId, bool isParents)
    {
        // An id below 1 stands for no hero and leaves the materials as they are.
        if (heroId >= 1) Show(isParents ? ParentsImages : Images, IsDead(heroId));
    }

    public static Graphic[] GetImages(Transform parent) => parent.GetComponentsInChildren<Graphic>(includeInactive: true);

    /// <summary>
    /// Outside the maze nobody counts as dead, so a card painted grey there gets its default
    /// material back at the next Init.
    /// </summary>
    private static bool IsDead(long heroId) => CheckDungeonType && Qel.Logics.Maze.instance.GetHeroStatus(heroId, Life) == 0;

    private void Show(Graphic[] images, bool isDead)
    {
        var material = isDead ? GrayMaterial : DefaultMaterial;
        // Graphics with an ImageGradient keep their own material.
        foreach (var image in images)
            if (image != null && image.GetComponent<ImageGradient>() == null) image.Material = material;
    }
}
