using System.Numerics;
using System.Runtime.CompilerServices;
using Host;
using Qel.Shared;
using static Kit;

/// <summary>A line of the materials that something takes or makes.</summary>
public class MaterialCards : Component, ILook
{
    private const int MaxSlotCount = 6;
    private const float Larger = 1.28f, Largest = 1.6f, LightSize = 700;

    private const int MostLargest = 3;

    private static readonly Color golden = Color.Hex("FFDC9C");

    [Ui] private uHeroInfos_Evolve_Material_Slot[] materialSlots_;

    /// <summary>The player lacks some of what was shown last.</summary>
    public bool IsShort { get; private set; }

    public bool IsEmpty { get; private set; }

    /// <summary>What was shown last.</summary>
    public IReadOnlyList<int> Codes { get; private set; } = [];

    [Set] private bool isLarge;

    Box ILook.Look() => Row(Several(out materialSlots_, MaxSlotCount)).Flush().Center();

    /// <summary>Cards of the usual size, with room for the names below.</summary>
    public static Box Named(out MaterialCards cards, [CallerArgumentExpression(nameof(cards))] string name = "")
    {
        var named = Widget(out cards, name);
        foreach (var slot in cards.materialSlots_) slot.TellName();
        return named;
    }

    public static Box Large(out MaterialCards cards, [CallerArgumentExpression(nameof(cards))] string name = "")
    {
        var large = Named(out cards, name);
        cards.isLarge = true;
        foreach (var slot in cards.materialSlots_) slot.EdgeLetters();
        return large;
    }

    /// <summary>Large cards beside heroes: they grow downwards, and begin at one height with these.</summary>
    public static Box Hanging(out MaterialCards cards, [CallerArgumentExpression(nameof(cards))] string name = "")
    {
        var large = Large(out cards, name);
        large.Element.Rect.Pivot = new(0.5f, 1);
        return large;
    }

    /// <summary>What a step takes, over the golden circle of the hall and in its golden light.</summary>
    public static Box Lit(Box needed, float height, string hall)
    {
        var lit = Layers(Place(ShopLooks.Rays(LightSize, 0.4f)), needed)
            .On("well")
            .As(out RectMask _)
            .Height(height)
            .Before(out var ground, name: "place");
        Looks.ShowPlace(ground, hall, view: PictureKinds.StageCircle);
        ground.Color = golden;
        return lit;
    }

    /// <summary>Lays each card at a place of its own, which the altar finds.</summary>
    internal uHeroInfos_Evolve_Material_Slot[] LieOnAltar()
    {
        foreach (var slot in materialSlots_) slot.LieOnAltar();
        return materialSlots_;
    }

    /// <summary>The price of a step without its gold.</summary>
    public void Show(UnitGrowthTable? row)
    {
        Cost[] all = row is null ? [] : [.. Costs.Of(row).Where(static cost => cost.Code != ItemCode.Gold)];
        IsEmpty = all.Length == 0;
        Codes = [.. all.Select(static item => (int)item.Code)];
        float scale = !isLarge ? 1 : all.Length > MostLargest ? Larger : Largest;
        if (isLarge) Transform.LocalScale = new(new Vector2(scale), 1);
        IsShort = all.Any(static item => GrowthCards.Held(item.Code) < item.Count);
        foreach (var (place, slot) in materialSlots_.Index())
        {
            slot.SceneObject.SetActive(place < all.Length);
            if (place >= all.Length) continue;
            slot.Init(all[place].Code);
            slot.FitName(scale, all.Length == 1);
            slot.SetTooltipEvent();
            slot.SetBottomTextCount(GrowthCards.Held(all[place].Code), (int)all[place].Count, true);
        }
    }

    public static long GoldOf(UnitGrowthTable? row) =>
        row is null ? 0 : Costs.Of(row).Where(static cost => cost.Code == ItemCode.Gold).Sum(static cost => cost.Count);
}
