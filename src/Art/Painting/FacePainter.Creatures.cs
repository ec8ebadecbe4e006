using Art.Units;

namespace Art.Painting;

/// <summary>Faces of creatures: their mouths show from afar what they are about to do.</summary>
internal sealed partial class FacePainter
{
    private void Muzzle()
    {
        const float Height = .46f;
        if (style is FaceStyle.Jelly or FaceStyle.Cap)
            foreach (float s in (ReadOnlySpan<float>)[-1, 1]) Blush(s * .70f, .30f, .12f, .75f);
        // Light on a wet skin.
        if (style == FaceStyle.Jelly)
        {
            Put(Shapes.Arc(0, .04f, .80f, .050f, 208, 244), white, .60f);
            Put(Shapes.Circle(-.42f, -.66f, .045f), white, .60f);
        }
        switch (expression)
        {
            case Expression.Shout: Maw(Height); break;
            case Expression.Pain: Put(Shapes.Union(Shapes.Line(-.16f, Height + .04f, -.05f, Height - .05f, .030f), Shapes.Line(-.05f, Height - .05f, .05f, Height + .05f, .030f), Shapes.Line(.05f, Height + .05f, .16f, Height - .04f, .030f)), ink); break;
            default: Grin(Height); break;
        }
    }

    /// <summary>Wide open, about to bite.</summary>
    private void Maw(float height)
    {
        float half = style == FaceStyle.Cap ? .30f : .40f, high = style == FaceStyle.Stone ? .22f : .34f, top = height - high * .62f;
        Shape open = Shapes.Ellipse(0, height + .04f, half, high).And(Shapes.Below(top - .02f));
        Put(open.Grow(.035f), ink);
        Put(open, new(.72f, 0, 0, 0));
        Put(open.And(Shapes.Ellipse(0, height + .04f + high * .85f, half * .72f, high * .62f)).Grow(-.01f), new(.18f, 0, 0, 0));
        Blush(0, height + .08f + high * .5f, half * .62f, 1.3f);
        if (style == FaceStyle.Stone)
        {
            foreach (float at in (ReadOnlySpan<float>)[-.20f, -.07f, .07f, .20f])
            {
                Put(Shapes.Box(at, top + .045f, .050f, .055f, .015f), white, .85f);
                Put(Shapes.Box(at * .85f, height + high * .86f, .045f, .045f, .015f), white, .80f);
            }
            return;
        }
        foreach (float s in (ReadOnlySpan<float>)[-1, 1])
        {
            Put(Shapes.Polygon(.008f, s * half * .88f, top - .01f, s * half * .40f, top - .01f, s * half * .60f, top + .19f), white);
            Put(Shapes.Polygon(.008f, s * half * .62f, height + high * .92f, s * half * .22f, height + high * 1.08f, s * half * .44f, height + high * .50f), white);
        }
    }

    private void Grin(float height)
    {
        switch (style)
        {
            case FaceStyle.Stone:
                Put(Shapes.Box(0, height, .25f, .062f, .03f), ink);
                foreach (float at in (ReadOnlySpan<float>)[-.165f, -.055f, .055f, .165f]) Put(Shapes.Box(at, height + (at < 0 ? -.012f : .012f), .042f, .036f, .012f), white, .75f);
                break;
            case FaceStyle.Cap:
                Put(Shapes.Arc(0, height + .13f, .15f, .026f, 215, 325), ink);
                Put(Shapes.Polygon(.006f, .03f, height - .005f, .11f, height + .015f, .075f, height - .085f), white);
                break;
            case FaceStyle.Bat:
                Put(Shapes.Arc(0, height - .20f, .22f, .024f, 45, 135), ink);
                Put(Shapes.Ellipse(0, height - .15f, .050f, .034f), ink);
                foreach (float s in (ReadOnlySpan<float>)[-1, 1]) Put(Shapes.Polygon(.006f, s * .055f, height + .015f, s * .135f, height - .02f, s * .100f, height + .155f), white);
                break;
            default:
                // A crooked one, with a tooth at each end.
                Shape open = Shapes.Ellipse(.02f, height - .10f, traits.Smile, .19f).And(Shapes.Below(height - .06f));
                Put(open.Grow(.018f), ink);
                Blush(.02f, height + .06f, .12f, 1);
                Put(open.And(Shapes.Ellipse(.02f, height + .10f, .12f, .06f)), new(.25f, 0, 0, 0));
                foreach (float s in (ReadOnlySpan<float>)[-1, 1])
                {
                    float at = .02f + s * traits.Smile * .60f, root = style == FaceStyle.Jelly ? height - .065f : height + .075f, tip = style == FaceStyle.Jelly ? height + .035f : height - .085f;
                    Put(Shapes.Polygon(.006f, at - .050f, root, at + .050f, root, at + s * .012f, tip), white);
                }
                break;
        }
    }

    /// <summary>A hollow in the stone in which it glows.</summary>
    private void Ember(bool right)
    {
        Shape hollow = Eye(Shapes.Polygon(.035f, x - .17f, y + .05f, x - .12f, y - .06f, x + .16f, y - .15f, x + .17f, y + .03f, x + .04f, y + .11f), right);
        Put(hollow.Grow(.045f), ink);
        Put(hollow, iris);
        Put(hollow.Grow(-.030f), white, .75f);
    }
}
