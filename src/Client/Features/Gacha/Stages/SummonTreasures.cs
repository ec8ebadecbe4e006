using System.Numerics;
using Host;
using Qel.Shared;
using QelNotify.Lobby;

/// <summary>The pieces that the chosen summon can bring hover over their plinths.</summary>
/// <remarks>The children are the places. The first is the keeper's, if there is one.</remarks>
public class SummonTreasures : QelScenelet
{
    private const float Sway = 26, SwayTime = 5, Lift = 0.24f, Bob = 0.03f;

    private readonly List<Transform> pieces_ = [];

    protected override void OnEnabled() => Listen<SetShopMainSpineModel>(OnChosen);
    protected override void OnDisabled() => ListenNoMore();

    protected override void OnFrame()
    {
        foreach (var (i, piece) in pieces_.Index())
        {
            float phase = Clock.Time / SwayTime * MathF.Tau + i;
            piece.LocalAngles = new(0, Sway * MathF.Sin(phase), 0);
            piece.LocalPosition = new(0, Lift + Bob * MathF.Sin(phase * 2), 0);
        }
    }

    private void OnChosen(SetShopMainSpineModel wanted)
    {
        foreach (var piece in pieces_) Destroy(piece.Parent!.SceneObject);
        pieces_.Clear();
        var kind = wanted.treasureType;
        if (wanted.townContents != TownContents.Gacha || kind.GivesHeroes()) return;
        int first = SummonPrizes.HasKeeper(kind) ? 1 : 0;
        foreach (var (i, piece) in SummonPrizes.PiecesOf(kind).Index()) Display(piece, Transform.Children[first + i]);
    }

    private void Display(ItemTable piece, Transform place)
    {
        var plinth = Show("plinth", place);
        var shine = new SceneObject("shine", plinth.SceneObject).AddComponent<Effect>();
        (shine.Path, shine.Length, shine.Loop) = ("xsummontreasure", 4, true);
        var rarity = Qel.Helpers.HeroHelper.GetHeroTierColor(ItemRules.EquipRowOf(piece)?.ItemTier ?? 0);
        shine.Tint = Color.Lerp(rarity, Color.White, 0.3f) with { A = 1 };
        shine.Play();
        pieces_.Add(Show(piece.Icon, plinth));
    }

    private static Transform Show(string thing, Transform place)
    {
        var shown = new SceneObject(thing, place.SceneObject);
        var body = shown.AddComponent<ModelRenderer>();
        (body.Model, body.Lifted) = ("prop/" + thing, true);
        return shown.Transform;
    }
}
