using Host;
using Qel.Shared;
using static GlintManager;
using static Kit;

/// <summary>Small things that the screens of summons have in common.</summary>
internal static class SummonWidgets
{
    /// <summary>Its handler runs even if it was on already.</summary>
    public static void TurnOnAnew(this Toggle toggle)
    {
        var group = toggle.Group!;
        group.AllowsNone = true;
        toggle.IsOn = false;
        group.TurnAllOff();
        toggle.IsOn = true;
        group.AllowsNone = false;
    }

    public static void SetTitle(this Toggle tab, int systemText)
    {
        foreach (var label in tab.GetComponentsInChildren<Text>(includeInactive: true)) label.Content = systemText.zorSystemString();
    }

    /// <summary>Gives the held effect back, and plays another over the window if <paramref name="on"/>.</summary>
    public static void Shine(this Transform place, ref ZORGlint? held, eEffectTag tag, bool on = true, int above = 1)
    {
        ClearGlint(ref held);
        if (on && place.SceneObject.ActiveInHierarchy && place.GetComponentInParent<UIBase>() is { } window)
            GetGlintOnSortingOrder(true, tag, window.SortingOrder + above, place, out held, reuse: false);
    }

    /// <summary>The entry of a pool at a position, shown; entries up to it are made as needed.</summary>
    public static T Pooled<T>(this List<T> pool, int index, Transform parent) where T : Component
    {
        while (pool.Count <= index) pool.Add(UIManager.CreateUIObject<T>(parent)!);
        pool[index].SceneObject.SetActive(true);
        return pool[index];
    }

    public static void HideAll<T>(this List<T> pool)
        where T : Component => pool.ForEach(static entry => entry.SceneObject.SetActive(false));

    public static void ShowThing(this uItemCard card, ItemTable item, int count, bool seal = false)
    {
        if (item.eItemType == ItemType.Equipment) uItemCardFunc.InitEquipItem(card, item, seal);
        else uItemCardFunc.InitItem(card, item.Index, count);
    }

    public static void ShowCount<T>(this List<T> marks, int count) where T : Component
    {
        for (int i = 0; i < marks.Count; i++) marks[i].SceneObject.SetActive(i < count);
    }

    public static Box Stars(out List<Image> stars, float size) =>
        Row(Several(out stars, HeroRules.MaxEvolve, (out star, _) => Picture(out star, "star", size), "stars")).Flush().Hug();
}
