using System.Collections;
using System.Numerics;
using Host;
using Qel.Shared;

/// <summary>Where the cards of a summon lie: one in the middle, or two rows into which they fly from a pile.</summary>
public class CardTable : Component
{
    public const int MaxCard = 10;
    private const int InRow = 5;
    private const float FlightTime = 0.45f, Stagger = 0.07f, OneCardSize = 2.1f, HaloSize = 1150, HaloPaleness = 0.2f;

    private static readonly Vector2 step = new(208, 292), middle = new(0, 14), pile = new(0, -420);

    /// <summary>The best of several cards is larger than the others, once it is open, and has a halo of its own.</summary>
    private const float BestSize = 1.13f, BestHaloSize = 660, GrowthTime = 0.3f;

    private const float Darkness = 0.42f, DarknessAroundOne = 0.66f, DarkeningTime = 0.4f;

    /// <summary>Around a card that lies alone.</summary>
    [Set] private Radiance halo = null!;
    [Set] private Radiance bestHalo = null!;

    private readonly List<uHeroRewards_CardSlot> cardSlots = [];
    private uHeroRewards_CardSlot? lit;

    /// <summary>Where the cards' lights lie: below all cards, so that none falls on the others.</summary>
    public Transform Lights
    {
        get
        {
            if (field == null)
            {
                field = new SceneObject("lights", SceneObject, ui: true).Transform;
                ((UIRect)field).Fill();
                field.SetAsFirstSibling();
            }
            return field;
        }
    }

    /// <summary>The light is there before the card.</summary>
    public bool IsAwaited { get; set; }

    /// <summary>The dealt ones.</summary>
    public List<uHeroRewards_CardSlot> Cards { get; } = [];

    /// <summary>For the look of the screen.</summary>
    public void AddHalo()
    {
        (halo, bestHalo) = (Radiance.Under(SceneObject, middle, HaloSize), Radiance.Under(SceneObject, middle, BestHaloSize));
        halo.SceneObject.SetActive(false);
        bestHalo.SceneObject.SetActive(false);
    }

    /// <summary>While cards are seen, the hall behind them is dark.</summary>
    protected override void OnFrame()
    {
        bool isDark = IsAwaited || Cards.Exists(static card => card.SceneObject.ActiveSelf && card.Transform.LocalScale.X > 0);
        var ground = GetComponent<Image>()!;
        bool isAlone = Cards.Count == 1;
        var best = isAlone ? Cards[0] : Best();
        ShowHalo(isDark ? best : null);
        if (!isAlone && best != null) Raise(best);
        float darkest = isAlone ? DarknessAroundOne : Darkness;
        float now = ground.Color.A, step = Clock.Delta * darkest / DarkeningTime;
        float next = isDark ? MathF.Min(darkest, now + step) : MathF.Max(0, now - step);
        if (next != now) ground.Color = Theme.Ink with { A = next };
    }

    /// <summary>The best of the open cards, if it is a great one.</summary>
    private uHeroRewards_CardSlot? Best() =>
        Cards
            .Where(static card => card.IsShowContents && card.Tier >= TableExtended.LegendaryTier)
            .MaxBy(static card => card.Tier * 10 + card.Evolve);

    private void Raise(uHeroRewards_CardSlot best)
    {
        foreach (var card in Cards)
        {
            float size = card.Transform.LocalScale.X, wanted = card == best ? BestSize : 1;
            // Cards on their way are smaller.
            if (size >= 1 && size != wanted)
                card.Transform.LocalScale = new(
                    Math.Clamp(size + MathF.Sign(wanted - size) * (BestSize - 1) * Clock.Delta / GrowthTime, 1, BestSize)
                );
        }
    }

    /// <summary>Shows the halo behind a card, in the colour of its tier.</summary>
    private void ShowHalo(uHeroRewards_CardSlot? card)
    {
        if (card == lit) return;
        lit = card;
        bool isAlone = Cards.Count == 1;
        halo.SceneObject.SetActive(card != null && isAlone);
        bestHalo.SceneObject.SetActive(card != null && !isAlone);
        if (card == null) return;
        var light = isAlone ? halo : bestHalo;
        if (!isAlone) light.SceneObject.Rect.AnchoredPosition = PlaceOf(Cards.IndexOf(card));
        var tier = Qel.Helpers.HeroHelper.GetHeroTierColor(card.Tier);
        float brightest = MathF.Max(tier.R, MathF.Max(tier.G, tier.B));
        light.Tint(Color.Lerp(new(tier.R / brightest, tier.G / brightest, tier.B / brightest), Color.White, HaloPaleness));
    }

    public void Clear()
    {
        cardSlots.ForEach(static card => card.Hide());
        Cards.Clear();
        IsAwaited = false;
    }

    /// <summary>The next card, out of sight until the spread.</summary>
    public uHeroRewards_CardSlot Take()
    {
        Cards.Add(cardSlots.Pooled(Cards.Count, Transform));
        Cards[^1].Transform.LocalScale = Vector3.Zero;
        return Cards[^1];
    }

    public IEnumerator Spread()
    {
        Cards.ForEach(static card => card.SetLight(false));
        for (float time = 0, end = FlightTime + Stagger * Cards.Count; time < end;)
        {
            time += Clock.Delta;
            foreach (var (i, card) in Cards.Index())
            {
                float flown = 1 - MathF.Pow(1 - Math.Clamp((time - Stagger * i) / FlightTime, 0, 1), 3);
                card.Transform.LocalPosition = new(Vector2.Lerp(pile, PlaceOf(i), flown), 0);
                card.Transform.LocalAngles = new(0, 0, (1 - flown) * (i % 2 == 0 ? 160 : -160));
                card.Transform.LocalScale = new(flown * (Cards.Count == 1 ? OneCardSize : 1));
            }
            yield return null;
        }
        if (Cards.Count > 1) Cards.ForEach(static card => card.ShowLightBelow());
    }

    private Vector2 PlaceOf(int index)
    {
        int rows = (Cards.Count + InRow - 1) / InRow, row = index / InRow, inRow = Math.Min(InRow, Cards.Count - row * InRow);
        return middle + step * new Vector2(index % InRow - (inRow - 1) / 2f, (rows - 1) / 2f - row);
    }
}
