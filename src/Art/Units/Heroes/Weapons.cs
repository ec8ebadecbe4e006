using System.Numerics;
using Art.Meshes;

namespace Art.Units.Heroes;

/// <summary>Weapons and instruments, upright with the grip at the origin.</summary>
internal sealed class Weapons(UnitDraft draft)
{
    private static readonly Vector3 steelShade = new(.6f, .6f, .72f);
    private readonly GeometryBuilder shape = draft.Shape;
    private readonly UnitColours c = draft.Colours;

    public void Sword(int kind, float size)
    {
        shape.Push(Matrix4x4.CreateScale(size));
        Grip(-.07f, .07f);
        Gold().Ball(new(0, -.082f, 0), .028f, 10, 7);
        shape.Plate(kind == 1
            ? [new(-.15f, .12f), new(-.13f, .07f), new(0, .06f), new(.13f, .07f), new(.15f, .12f), new(0, .105f)]
            : [new(-.13f, .06f), new(.13f, .06f), new(.15f, .085f), new(.13f, .11f), new(-.13f, .11f), new(-.15f, .085f)], .028f, .012f, .006f);
        Gem().Ball(new(0, .088f, 0), new Vector3(.028f, .028f, .045f), 10, 7);

        Vector3 steel = Vector3.Lerp(c.Metal, c.Glow, .12f);
        float w = kind == 2 ? .085f : .062f;
        shape.Paint(Colour.Lighter(steel, .45f), steel * new Vector3(.82f, .84f, .92f), .6f)
            .Plate([new(-w, .11f), new(w, .11f), new(w * .92f, .55f), new(w * 1.05f, .68f), new(0, .86f), new(-w * 1.05f, .68f), new(-w * .92f, .55f)], .012f, w * .55f, .012f);
        shape.Paint(c.Glow, c.Glow, .2f, .5f).Plate([new(-.010f, .14f), new(.010f, .14f), new(.006f, .58f), new(-.006f, .58f)], .0285f, .003f);
        shape.Pop();
    }

    public void Shield(int kind, float size)
    {
        Vector2[] outline = (kind % 3) switch
        {
            0 => [new(-.20f, .22f), new(0, .26f), new(.20f, .22f), new(.20f, 0), new(.13f, -.18f), new(0, -.30f), new(-.13f, -.18f), new(-.20f, 0)],
            1 => Outline.Circle(16, .23f),
            _ => [new(-.18f, .26f), new(.18f, .26f), new(.21f, .2f), new(.19f, -.2f), new(0, -.30f), new(-.19f, -.2f), new(-.21f, .2f)],
        };
        // Flat against the outside of the forearm.
        shape.Push(GeometryBuilder.Turn(0, 0, 90) * Matrix4x4.CreateScale(size) * GeometryBuilder.Turn(0, -78, 0) * Matrix4x4.CreateTranslation(-.075f, .02f, -.03f));
        // What the hand holds it by.
        if (shape.IsFine)
            shape.Paint(c.Leather, c.Leather * .6f).Tube(8, 10, [new(-.115f, -.045f, -.02f), new(-.085f, -.045f, -.062f), new(.045f, -.045f, -.062f), new(.075f, -.045f, -.02f)], [.015f, .015f, .015f, .015f], 1, .7f, Vector3.UnitY);
        shape.Paint(c.Trim, c.Trim * .72f, .85f).Plate(outline, .022f, .03f);
        shape.Paint(c.Main, c.Main * new Vector3(.6f, .52f, .66f), .15f).Plate(Outline.Scaled(outline, .80f), .034f, .03f, .03f);
        shape.Paint(c.Pale, c.Trim, .6f).Push(new Vector3(0, 0, .048f)).Plate(kind % 2 == 0 ? Outline.Spark(.12f) : Outline.Star(6, .11f, .05f), .014f, .015f, .012f).Pop();
        shape.Pop();
    }

    public void HammerOrAxe(int kind)
    {
        Grip(-.16f, .42f, .022f);
        Gold().Ball(new(0, -.17f, 0), .035f, 10, 7);
        if (kind == 1) Axe();
        else Hammer();
    }

    private void Hammer()
    {
        shape.Paint(c.Metal, c.Metal * steelShade, .7f).Box(new(0, .50f, 0), new(.10f, .10f, .19f), .035f);
        Gold().Box(new(0, .50f, .17f), new(.115f, .115f, .035f), .03f).Box(new(0, .50f, -.17f), new(.115f, .115f, .035f), .03f);
        Gem();
        foreach (Side side in Side.Both) shape.Ball(new(side.Sign * .10f, .50f, 0), new Vector3(.02f, .045f, .045f), 10, 7);
    }

    private void Axe()
    {
        Gold().Lathe(10, 4, new(.02f, .34f), new(.045f, .38f), new(.045f, .56f), new(0, .60f));
        shape.Paint(Colour.Lighter(c.Metal, .35f), c.Metal * steelShade, .7f).Push(default, 0, 90, 0)
            .Plate([new(.02f, .53f), new(.20f, .66f), new(.285f, .47f), new(.20f, .28f), new(.02f, .41f)], .02f, .03f, .008f)
            .Plate([new(-.02f, .50f), new(-.15f, .47f), new(-.02f, .44f)], .018f, .012f, .006f).Pop();
        Gem().Ball(new(0, .47f, 0), new Vector3(.055f, .03f, .03f), 10, 7);
    }

    public void Spear(int kind)
    {
        Grip(-.55f, .62f);
        Gold().Lathe(10, 4, new(.02f, .56f), new(.04f, .60f), new(.03f, .66f), new(0, .67f)).Ball(new(0, -.56f, 0), .028f, 8, 6);
        shape.Paint(Colour.Lighter(c.Metal, .4f), c.Metal * .8f, .6f).Plate(kind == 1
            ? [new(-.03f, .64f), new(.03f, .64f), new(.14f, .80f), new(.05f, .78f), new(0, 1.02f), new(-.05f, .78f), new(-.14f, .80f)]
            : [new(-.03f, .64f), new(.03f, .64f), new(.085f, .72f), new(.05f, .84f), new(0, 1.02f), new(-.05f, .84f), new(-.085f, .72f)], .012f, kind == 1 ? .02f : .035f, .012f);
        shape.Paint(c.Main, c.Main * .6f).Tube(8, 6, [new(0, .56f, 0), new(.07f, .50f, 0), new(.12f, .38f, .02f)], [.012f, .035f, 0], 1, .3f);
    }

    public void Staff(int kind)
    {
        Pole(Colour.Perceptual(.50f, .06f, 55), .05f);
        if (kind == 2) // a ring around a floating stone
        {
            Gold().Push(new Vector3(0, .68f, 0), 90, 0, 0).Surface(20, 7, true, (u, v) => Hair.Ring(u, v, .105f, .017f)).Pop();
            Gem().Lathe(new LatheShape(1, 1, Straight: true), 6, 4, new(0, .60f), new(.045f, .67f), new(.045f, .69f), new(0, .76f));
        }
        else if (kind == 3) Orrery();
        else // two claws around a crystal
        {
            foreach (Side side in Side.Both)
                shape.Tube(8, 8, [new(0, .52f, 0), new(side.Sign * .09f, .58f, 0), new(side.Sign * .10f, .70f, 0), new(side.Sign * .03f, .78f, 0)], [.022f, .024f, .018f, 0]);
            shape.Paint(Colour.Lighter(c.Glow, .4f), c.Glow * .85f, .4f, .55f)
                .Lathe(new LatheShape(1, 1, Straight: true), 6, 4, new(0, .57f), new(.055f, .66f), new(.05f, .70f), new(0, .80f));
        }
    }

    /// <summary>Planets on their rings around a small sun.</summary>
    private void Orrery()
    {
        Gem().Ball(new(0, .72f, 0), .06f, 14, 9);
        for (int i = 0; i < 3; i++)
        {
            float radius = .11f + i * .05f;
            Matrix4x4 orbit = GeometryBuilder.Turn(70 - i * 35, i * 50, i * 25) * Matrix4x4.CreateTranslation(0, .72f, 0);
            Gold().Push(orbit).Surface(26, 6, true, (u, v) => Hair.Ring(u, v, radius, .008f));
            shape.Paint(i == 0 ? c.Main : i == 1 ? c.Pale : c.Second, gloss: .3f).Ball(new(radius, 0, 0), .026f + i * .007f, 10, 7).Pop();
        }
    }

    public void Drumstick() =>
        shape.Paint(c.Leather, c.Leather * .7f).Lathe(8, 3, new(0, -.05f), new(.013f, -.045f), new(.012f, .24f), new(0, .245f)).Paint(c.Pale, gloss: .1f).Ball(new(0, .26f, 0), .032f, 9, 6);

    public void Sceptre()
    {
        Pole(c.Trim, .7f);
        Gold().Push(new Vector3(0, .66f, 0), 90, 0, 0).Surface(20, 8, true, (u, v) => Hair.Ring(u, v, .10f, .016f)).Pop();
        Gem().Ball(new(0, .66f, 0), .045f, 12, 8);
    }

    private void Pole(Vector3 colour, float gloss)
    {
        Gold().Lathe(10, 3, new(.024f, .48f), new(.036f, .50f), new(.024f, .52f)).Ball(new(0, -.5f, 0), .026f, 8, 6);
        shape.Paint(colour, colour * new Vector3(.6f, .55f, .6f), gloss)
            .Tube(10, 10, [new(0, -.50f, 0), new(.006f, -.1f, 0), new(-.006f, .25f, 0), new(0, .55f, 0)], [.016f, .02f, .02f, .028f]);
    }

    public void Book()
    {
        shape.Push(new Vector3(-.02f, .09f, .02f), 0, 70, 0);
        shape.Paint(c.Main, c.Main * .6f).Box(default, new(.10f, .13f, .034f), .012f);
        shape.Paint(c.Pale, c.Pale * .85f).Box(new(.012f, 0, 0), new(.095f, .12f, .024f), .004f);
        Gold().Box(new(0, 0, .033f), new(.035f, .045f, .006f), .004f);
        shape.Pop();
    }

    /// <summary>Lies along the forearm, so that it stands upright when the arm points ahead.</summary>
    public void Bow()
    {
        shape.Paint(c.Trim, c.Leather, .3f).Tube(10, 18,
            [new(0, .55f, -.10f), new(0, .44f, .02f), new(0, .22f, .07f), new(0, 0, .02f), new(0, -.22f, .07f), new(0, -.44f, .02f), new(0, -.55f, -.10f)],
            [0, .02f, .03f, .026f, .03f, .02f, 0], 1, 1.2f, Vector3.UnitX);
        byte bow = shape.Bone;
        shape.Paint(c.Pale).Tube(4, 2, [new(0, .53f, -.08f), new(0, 0, -.08f), new(0, -.53f, -.08f)], [.009f, .009f, .009f])
            .Rebind(p => MathF.Abs(p.Z - .02f) < .1f ? (byte)Skeleton.BowString : bow);
        Gem();
        foreach (int s in (ReadOnlySpan<int>)[1, -1]) shape.Ball(new(0, s * .30f, .055f), new Vector3(.03f, .045f, .03f), 8, 6);
    }

    /// <summary>Upright, its strings facing ahead and the middle of the strings at the origin.</summary>
    public void Lute()
    {
        Vector3 wood = Colour.Perceptual(.60f, .10f, 55);
        shape.Paint(c.Leather, c.Leather * .7f, .2f).Box(new(0, .16f, 0), new(.022f, .20f, .016f), .008f);
        shape.Paint(wood, wood * .6f, .3f).Ball(new(0, -.17f, -.015f), new Vector3(.145f, .18f, .07f), 18, 10);
        shape.Paint(Colour.Lighter(wood, .4f), wood, .1f).Ball(new(0, -.17f, .042f), new Vector3(.130f, .163f, .022f), 18, 7);
        shape.Paint(c.Dark).Ball(new(0, -.13f, .057f), new Vector3(.042f, .042f, .012f), 12, 5);
        Gold().Box(new(0, -.26f, .060f), new(.05f, .010f, .012f), .004f).Box(new(0, .39f, -.01f), new(.034f, .045f, .014f), .008f);
        shape.Paint(c.Pale);
        for (int i = -1; i <= 1; i++) shape.Box(new(i * .012f, .06f, .064f), new(.002f, .32f, .002f), .001f);
    }

    private void Grip(float from, float to, float radius = .018f) =>
        shape.Paint(c.Leather, c.Leather * .6f).Lathe(8, 3, new(0, from), new(radius, from + .005f), new(radius, to - .005f), new(0, to));

    private GeometryBuilder Gold() => shape.Paint(c.Trim, c.Trim * .75f, .85f);

    private GeometryBuilder Gem() => shape.Paint(c.Glow, gloss: .4f, glow: .6f);
}
