/*
 * Adds script orders for what is seen and heard on a battlefield. Some wait, through
 * ScriptOrders.Until, for a condition and carry the message for its failure; the others act once.
 * UntilBody and Is pick models out of Renderer.All, and Plant moves one of them in front of a
 * hero.
 */
using System.Collections;
using System.Numerics;
using Host;
using Host.Desktop;
using Rendering;

namespace Journeys.Features;

internal sealed class Battlefields : JourneyFeature
{
    private const float Patience = 120;

    public override void AddOrders(InputScript script, Installation game)
    {
        script.Add("risen", words => UntilBody(thing => Is(thing, words[0]) && thing.Transform.Position.Y > 0, "It stays in the ground."));
        // Takes the first such model that also carries a FadeAlphaUpdator; First throws if there
        // is none.
        script.Add("plant", words => Once(() => Plant(Renderer.All.OfType<ModelRenderer>().First(thing => Is(thing, words[0]) && thing.GetComponent<FadeAlphaUpdator>() != null))));
        script.Add("thrown", static _ => UntilBody(static body => body.Flailing > 0.9f, "Nobody is thrown."));
        script.Add("afterimage", static _ => UntilBody(Trails, "Nobody leaves an after-image."));
        script.Add("presented", static _ => ScriptOrders.Until(static () => CutsceneCameraActorController.instance!.isActive, "Nobody presents an ultimate.", Patience));
        script.Add("music", words => ScriptOrders.Until(() => BGMClipPlayer.instance!.Piece == (words[0] == "none" ? "" : words[0]), "That music isn't playing.", 10));
        script.Add("quality", words => Once(() => RenderManager.ApplyQuality(Enum.Parse<QualityLevel>(words[0], ignoreCase: true), force: true)));
        // Scripts count the views from 1, the cast from 0: "view 1" casts 0.
        script.Add("view", words => Once(() => DungeonCameraManager.instance!.SetView((eCameraViewType)InputScript.Number(words[0]) - 1)));
    }

    // Between the eye and a hero, wherever they are.
    private static void Plant(ModelRenderer thing)
    {
        const float Before = 1.2f;
        var camera = Camera.Main!;
        Vector3? hero = null;
        BattleSystem.BattleGame.Instance!.ForeachAliveActors(actor =>
        {
            if (!actor.IsTeam(BattleSystem.BattleActor.Team.Hero)) return;
            var place = actor.transform.Position;
            // Keeps the hero nearest to the middle of the screen's width: one at 0.4 (0.1 off)
            // wins over one at 0.8 (0.3 off).
            if (hero is not { } other || FromMiddle(place) < FromMiddle(other)) hero = place;
        });
        // Height is left out, so the thing stands level with the hero, 1.2 from it towards the
        // camera. Some hero must be alive, or Value throws.
        var to = (camera.Transform.Position - hero!.Value) with { Y = 0 };
        thing.Transform.Position = hero.Value + Before * to.Normalized();

        float FromMiddle(Vector3 place) => MathF.Abs(camera.WorldToViewport(place).X - 0.5f);
    }

    /// <summary>
    /// Needs at least two ghosts, the first of them more than 2 away from the body.
    /// </summary>
    private static bool Trails(ModelRenderer body) => body.Ghosts is [var oldest, _, ..] && (oldest.Place - body.Transform.Position).Length() > 2;

    private static bool Is(ModelRenderer thing, string name) => thing.Model.StartsWith("prop/" + name, StringComparison.Ordinal);

    private static IEnumerable UntilBody(Func<ModelRenderer, bool> wanted, string failure) =>
        ScriptOrders.Until(() => Renderer.All.OfType<ModelRenderer>().Any(wanted), failure, Patience);

    private static IEnumerable Once(Action act)
    {
        // Being an iterator, this runs the act only when the script steps through the order, not
        // when the order is made.
        act();
        yield break;
    }
}
