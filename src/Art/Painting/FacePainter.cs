using System.Numerics;
using Art.Units;

namespace Art.Painting;

/// <summary>Paints one face, from -1 to 1. Each pixel says how much of it is line, white and iris, whose colours follow later.</summary>
internal sealed partial class FacePainter
{
    private static readonly Vector4 ink = new(1, 0, 0, 0), white = new(0, 1, 0, 0), iris = new(0, 0, 1, 0);

    /// <summary>How a face looks when nothing happens to it.</summary>
    /// <param name="Lid">How much it covers of the eye, and how it slants: above 0 the look is sharp, below 0 soft.</param>
    /// <param name="Brow">Thickness; the tilt like the lid's slant.</param>
    /// <param name="Smile">Half the width of the mouth.</param>
    private readonly record struct FaceTraits(float EyeWidth, float EyeHeight, float Lid, float Slant, float Brow, float BrowTilt, float Smile, bool HasLashes = true);

    private readonly Canvas canvas;
    private readonly FaceTraits traits;
    private readonly FaceStyle style;
    private readonly Expression expression;
    private readonly bool monster;

    // Middle and radius of the right eye, how much the lid covers, and how it slants.
    private readonly float x, y, rx, ry, lid, slant;

    public FacePainter(int size, FaceStyle style, Expression expression)
    {
        canvas = new Canvas(size, size, size / 2f);
        (this.style, this.expression, monster) = (style, expression, style is FaceStyle.Monster or >= FaceStyle.Jelly);
        (x, y) = style == FaceStyle.Jelly ? (.42f, 0) : style == FaceStyle.Bat ? (.35f, -.06f) : monster ? (.38f, -.04f) : style is FaceStyle.Elder ? (.39f, .12f) : (.385f, .15f);
        traits = style switch
        {
            FaceStyle.Keen => new(.240f, .310f, .10f, .10f, .026f, .025f, .105f),
            FaceStyle.Calm => new(.235f, .305f, .20f, -.10f, .024f, -.03f, .080f),
            FaceStyle.Manly => new(.205f, .275f, .10f, .06f, .040f, .015f, .125f, HasLashes: false),
            FaceStyle.Merry => new(.215f, .290f, .02f, -.10f, .034f, -.025f, .170f, HasLashes: false),
            FaceStyle.Elder => new(.145f, .180f, .12f, -.24f, 0, 0, .120f, HasLashes: false),
            FaceStyle.Monster => new(.215f, .300f, .34f, .28f, .042f, .09f, .240f, HasLashes: false),
            FaceStyle.Jelly => new(.210f, .300f, .24f, .22f, .036f, .07f, .250f, HasLashes: false),
            FaceStyle.Cap => new(.200f, .290f, .36f, .20f, .046f, .07f, .160f, HasLashes: false),
            FaceStyle.Bat => new(.225f, .300f, .26f, .28f, .030f, .08f, .170f, HasLashes: false),
            FaceStyle.Stone => new(.190f, .170f, .30f, .26f, .060f, .08f, .240f, HasLashes: false),
            FaceStyle.Bright => new(.258f, .352f, -.02f, -.02f, .019f, -.055f, .085f),
            FaceStyle.Almond => new(.262f, .268f, .12f, .17f, .024f, .050f, .095f),
            FaceStyle.Sleepy => new(.245f, .310f, .44f, -.08f, .026f, -.045f, .070f),
            FaceStyle.Bold => new(.195f, .235f, .20f, .14f, .052f, .060f, .115f, HasLashes: false),
            FaceStyle.Gentle => new(.200f, .290f, .22f, -.15f, .034f, -.055f, .095f, HasLashes: false),
            _ => new(.245f, .340f, .05f, -.07f, .024f, -.025f, .100f),
        };
        (rx, ry) = (traits.EyeWidth, traits.EyeHeight);
        // Heroes shout with all their heart, not in anger.
        (lid, slant) = expression != Expression.Shout ? (traits.Lid, traits.Slant) : monster ? (.32f, .30f) : (.12f, .06f);
    }

    /// <summary>Smiles with one corner of the mouth.</summary>
    private bool IsSly => style is FaceStyle.Keen or FaceStyle.Almond or FaceStyle.Bold;

    public ImageData Paint()
    {
        foreach (bool right in (ReadOnlySpan<bool>)[true, false])
        {
            switch (expression)
            {
                case Expression.Closed: Put(Eye(Shapes.Arc(x, y - .06f, .16f, .026f, 25, 155), right), ink); break;
                case Expression.Pain: Put(Eye(Shapes.Union(Shapes.Line(x - .11f, y, x + .13f, y - .13f, .026f), Shapes.Line(x - .11f, y, x + .13f, y + .12f, .026f)), right), ink); break;
                default:
                    if (style == FaceStyle.Stone) Ember(right);
                    else OpenEye(right);
                    break;
            }
            Brow(right);
            if (!monster) Blush(right ? .64f : -.64f, .50f, .14f, .62f);
        }
        Mouth();
        return canvas.ToImage();
    }

    /// <summary>Shapes are written for the right eye.</summary>
    private static Shape Eye(Shape shape, bool right) => right ? shape : shape.Flip();

    private void OpenEye(bool right)
    {
        float lidTop = y - ry + lid * ry * 1.3f;
        float Open(Vector2 p) => Curve.Smooth(-.015f, .015f, p.Y - lidTop + (MathF.Abs(p.X) - x) * slant);
        Shape Round(float width, float height, float lower = 0) => Eye(Shapes.Ellipse(x - .015f, y + lower * ry, rx * width, ry * height), right);

        // The iris hangs from the upper lid and nearly fills the eye: only its corners are white.
        Shape ball = Round(.86f, 1, .01f), all = Eye(Shapes.Ellipse(x, y - .02f, rx + .008f, ry - .02f), right);
        Put(all, white, .92f, Open);
        Put(all, ink, .30f, p => Open(p) * Curve.Smooth(lidTop + ry * .62f, lidTop + ry * .25f, p.Y));
        Put(ball, iris, 1, Open);
        Put(ball, ink, .80f, p => Open(p) * Curve.Smooth(y + ry * .30f, y - ry * .62f, p.Y));
        Put(ball.Edge(.014f), ink, .75f, Open);
        Put(Round(.36f, .42f, .02f), ink, .88f, Open);
        // Light that has come in from above gathers at the lower rim.
        Put(Round(.62f, .34f, .52f), white, .50f, p => Open(p) * Curve.Smooth(y + ry * .22f, y + ry * .78f, p.Y));

        // Both eyes catch the same light, so these are not mirrored.
        float middle = right ? x : -x;
        Put(Shapes.Ellipse(middle - rx * .34f, y - ry * .36f, rx * .30f, ry * .25f, -14), white, 1, Open);
        Put(Shapes.Ellipse(middle + rx * .36f, y + ry * .36f, rx * .13f, ry * .10f), white, .95f, Open);
        Put(Eye(Lash(lidTop), right), ink);
        if (!monster) Put(Eye(Shapes.Arc(x + .01f, y + .015f, ry * .98f, .009f, 62, 112), right), ink, .45f);
        if (!traits.HasLashes) return;
        float corner = x + rx + .005f, high = lidTop + ry * .52f;
        Put(Eye(Shapes.Line(corner - .02f, high + .02f, corner + .085f, high - .065f, .034f, .004f), right), ink);
        Put(Eye(Shapes.Line(corner - .05f, high - .09f, corner + .045f, high - .165f, .024f, .004f), right), ink);
    }

    /// <summary>The upper edge of the eye, much thicker outwards.</summary>
    private Shape Lash(float lidTop) => p =>
    {
        float across = p.X - x, wide = rx + .03f;
        float top = MathF.Max(y - ry * MathF.Sqrt(MathF.Max(0, 1 - across * across / (wide * wide))), lidTop - across * slant);
        float thickness = float.Lerp(.022f, traits.HasLashes ? .062f : .046f, Curve.Saturate(across / rx * .5f + .5f));
        return MathF.Max(MathF.Abs(p.Y - top) - thickness, MathF.Abs(across) - wide);
    };

    private void Brow(bool right)
    {
        if (style == FaceStyle.Elder) // bushy ones are part of the head; laughing has left lines beside the eyes
        {
            foreach (int fold in (ReadOnlySpan<int>)[-1, 0, 1]) Put(Eye(Shapes.Line(x + rx + .045f, y + .03f + fold * .03f, x + rx + .12f, y + .03f + fold * .075f, .011f, .005f), right), ink, .45f);
            return;
        }
        float height = y - ry - .095f;
        float tilt = expression switch { Expression.Shout => monster ? .09f : .01f, Expression.Pain => -.07f, _ => traits.BrowTilt };
        // Thick where it begins, then over an arch to a fine end.
        float top = height - tilt * .3f - .018f, thick = traits.Brow * 1.15f;
        Put(Eye(Shapes.Union(Shapes.Line(x - .13f, height + tilt * .8f + .02f, x + .03f, top, thick * .8f, thick), Shapes.Line(x + .03f, top, x + .16f, height - tilt * .8f + .025f, thick, thick * .35f)), right), ink, .85f);
    }

    private void Mouth()
    {
        if (monster)
        {
            Muzzle();
            return;
        }
        float height = style == FaceStyle.Elder ? .50f : .575f;
        if (expression == Expression.Shout) Laugh(height, .165f);
        else if (expression == Expression.Pain)
        {
            Shape open = Shapes.Ellipse(0, height - .03f, .12f, .13f).And(Shapes.Below(height - .06f));
            Put(open, ink, .85f);
            Put(open.And(Shapes.Ellipse(0, height + .09f, .08f, .06f)), white, .25f);
        }
        else if (expression != Expression.Silent && style is (FaceStyle.Merry or FaceStyle.Bright)) Laugh(height, traits.Smile);
        else Smile(height);
    }

    /// <summary>Wide open, with the upper teeth and the tongue.</summary>
    private void Laugh(float height, float half)
    {
        Shape open = Shapes.Ellipse(0, height - .075f, half, .175f).And(Shapes.Below(height - .075f)).Grow(.008f), tongue = open.Grow(-.016f).And(Shapes.Ellipse(0, height + .095f, half * .62f, .075f));
        Put(open, ink, .95f);
        Put(tongue, new(.30f, 0, 0, 0));
        Blush(0, height + .07f, half * .62f, 1);
        Put(open.And(Shapes.Above(height - .035f)).Grow(-.012f), white, .97f);
    }

    /// <summary>Thicker in the middle, with a dimple at each end and a touch of red for the lower lip.</summary>
    private void Smile(float height)
    {
        float half = traits.Smile * 1.12f, aside = IsSly ? .02f : 0, deep = half * .42f, lift = IsSly ? .18f : 0;
        float Curved(float across) => height + .01f - deep * across * across - lift * across * half;
        Put(p =>
        {
            float across = (p.X - aside) / half;
            return MathF.Max(MathF.Abs(p.Y - Curved(across)) - float.Lerp(.026f, .012f, MathF.Min(1, across * across)), (MathF.Abs(across) - 1) * half);
        }, ink, .92f);
        foreach (int end in (ReadOnlySpan<int>)[-1, 1]) Put(Shapes.Circle(aside + end * half, Curved(end), .019f), ink, .92f);
        Blush(aside, height + .055f, half * .42f, .75f);
    }

    /// <summary>Replaces the weights under a shape; the blush in the fourth channel stays.</summary>
    private void Put(Shape shape, Vector4 weight, float strength = 1, Func<Vector2, float>? mask = null) =>
        canvas.Visit(shape, 0, 0, (ref Vector4 pixel, Vector2 p, float distance) =>
        {
            float k = canvas.Cover(distance) * strength * (mask?.Invoke(p) ?? 1), blush = pixel.W;
            pixel = pixel * (1 - k) + weight * k;
            pixel.W = blush;
        });

    private void Blush(float cx, float cy, float radius, float strength) =>
        canvas.Visit(Shapes.Circle(cx, cy, radius * 1.5f), 0, radius * 1.5f, (ref Vector4 pixel, Vector2 p, float _) =>
            pixel.W += strength * Curve.Smooth(1, .1f, new Vector2((p.X - cx) / 1.5f, p.Y - cy).Length() / radius));
}
