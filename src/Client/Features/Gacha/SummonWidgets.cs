using System.Runtime.CompilerServices;
using Host;
using Qel.Shared;
using static GlintManager;
using static Kit;

/// <summary>Small things that the screens of summons have in common.</summary>
internal static class SummonWidgets
{
    public const float SideWidth = 340;
    private const float PlateWidth = 532;
    public const float AskerWidth = 186, AskerHeight = 206;

    /// <summary>Up to this width words and buttons at the sides keep to the screen's edges.</summary>
    public const float WidestScreen = 1720;

    private const int TopBars = 92;
    private const float GreatTierSize = 36, NameSize = 44, GreatNameSize = 52;
    private const string PlainEmblem = "tooltip";

    /// <summary>Runs the toggle's handler even if it was on already.</summary>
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

    /// <summary>The keeper of the book, who asks before something is spent on it.</summary>
    public static Box Asker() => Teller("hall_tales", "m_mage_light_352", AskerWidth, AskerHeight);

    /// <summary>Names who has come, at the foot of the screen.</summary>
    public static Box NamePlate(
        out QelText title,
        out QelText name,
        [CallerArgumentExpression(nameof(title))] string titleName = "",
        [CallerArgumentExpression(nameof(name))] string nameName = ""
    ) =>
        Column(Heading(out title, titleName).Center(), Title(out name, nameName).Tint(Theme.Cream).Center())
            .Flush()
            .On("tooltip")
            .Pad(16, 6);

    /// <summary>How rare he is, in the upper corner; see <see cref="ShowTier"/>.</summary>
    public static Box TierRibbon(
        out QelText tier,
        out Image ground,
        [CallerArgumentExpression(nameof(tier))] string name = ""
    ) =>
        Place(Title(out tier, name).Inside(40, 4, 40, 8)).On(PlainEmblem).Height(70).As(out ground);

    public static void ShowTier(QelText text, Image ground, int tier)
    {
        bool isGreat = tier >= TableExtended.LegendaryTier;
        text.text = Qel.Helpers.HeroHelper.GetHeroTierText(tier);
        text.FontSize = isGreat ? GreatTierSize : (float)Letters.Title;
        text.Color = isGreat
            ? Theme.Brown
            : Color.Lerp(Qel.Helpers.HeroHelper.GetHeroTierColor(tier), Color.White, 0.45f) with { A = 1 };
        Looks.Panel(ground.SceneObject, tier switch
        {
            TableExtended.LegendaryTier => "ribbon",
            TableExtended.LegendaryTier + 1 => "ribbon-ancient",
            > TableExtended.LegendaryTier => "ribbon-mythic",
            _ => PlainEmblem,
        });
    }

    public static void ShowName(QelText text, string name, int tier) =>
        (text.text, text.FontSize) = (name, tier >= TableExtended.LegendaryTier ? GreatNameSize : NameSize);

    /// <summary>A hero who stands alone, with ribbon and plate where <see cref="uHeroReward_Result"/> has them.</summary>
    public static Box Introduction(Box ribbon, Box plate, Box? hint = null)
    {
        var row = Row(
            Column(ribbon, Space()).Width(SideWidth),
            Column(Space(), Row(plate.Width(PlateWidth)).Center()).Grow(),
            Column(Space(), hint is null ? null : Row(hint).Right()).Width(SideWidth)
        );
        row.FillsHeight = true;
        var page = Column(row);
        page.Element.GetComponent<LayoutGroup>()!.Padding = new(24, 24, TopBars, 18);
        return page;
    }
}
