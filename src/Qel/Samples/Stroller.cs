using System.Numerics;
using Host;

namespace Qel.Samples;

/// <summary>Walks to where the player clicks on the ground.</summary>
sealed class Stroller : Component
{
    private Walker walker = null!;
    private Animator animator = null!;

    protected override void OnStart()
    {
        walker = GetComponent<Walker>()!;
        animator = GetComponent<Animator>()!;
    }

    protected override void OnFrame()
    {
        for (int i = 0; i < Controls.Pointers.Count; i++)
            if (Controls.Pointers[i] is { Phase: PointerPhase.Began } p && !Pointers.IsOverUI(p.Position)) Go(p.Position);
        string clip = walker.HasPath ? "walk" : "idle";
        if (animator.Current().Name != clip) animator.CrossFade(clip, .2f);
    }

    private void Go(Vector2 pixel)
    {
        var ray = Camera.Main!.ScreenRay(pixel);
        if (ray.Direction.Y > -.01f) return;
        walker.SetDestination(ray.At(-ray.From.Y / ray.Direction.Y));
        var mark = new SceneObject("mark").AddComponent<Effect>();
        (mark.Path, mark.Length, mark.Size) = ("touch", .5f, .6f);
        mark.Transform.Position = walker.Destination;
        mark.Ended += static e => Destroy(e.SceneObject);
        mark.Play();
    }
}
