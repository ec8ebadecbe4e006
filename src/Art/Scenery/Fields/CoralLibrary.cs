using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>A reading room on the sea's floor: first the great atlas, then the whale who comes to return it, at last the pearl.</summary>
internal sealed class CoralLibrary(Land land) : StoryPlace(land)
{
    private const float Shelves = 8;
    private static readonly Vector3 wood = Colour.Hex("8C5C60"), cream = Colour.Hex("FFF2DC"), coral = Colour.Hex("FF7C8C");
    private static readonly Vector3 whale = Colour.Hex("4C78B8"), gold = Colour.Hex("F2C860");
    private static readonly Vector3[] spines =
    [
        Colour.Hex("E0605C"),
        Colour.Hex("F2C05A"),
        Colour.Hex("58B49C"),
        Colour.Hex("8C78D0"),
        Colour.Hex("F4E8D0"),
        Colour.Hex("F08CA8"),
    ];

    protected override float Drop => 2;
    protected override float Haze => .024f;

    protected override Vector3 Colours(float x, float z) => Past(x, z) > 0 ? Vector3.Lerp(Land.Earth, Land.Dark, .4f) : Land.Earth * .8f;

    protected override void Pave(GeometryBuilder shape, Vector2 corner, int seed)
    {
        base.Pave(shape, corner, seed);
        Tile(
            shape,
            corner,
            new(1, 1),
            seed,
            at => Vector3.Lerp(Land.Earth, Land.Stone, (int)(MathF.Floor(at.X) + MathF.Floor(at.Y)) % 2 == 0 ? .35f : .85f),
            inLine: true
        );
    }

    // A scallop of mother-of-pearl.
    protected override void Emblem(GeometryBuilder shape, int round)
    {
        Vector3 pale = Vector3.Lerp(Land.Stone, cream, .55f), rose = Vector3.Lerp(Land.Stone, coral, .4f);
        Ring(shape.Paint(rose), 3.5f, 3.75f, .07f);
        shape.Push(new Vector3(0, .07f, -1.6f));
        for (int i = -4; i <= 4; i++)
            Inlay(shape.Paint(i % 2 == 0 ? pale : rose), [new(0, 0), new(-.36f, 2.7f), new(0, 3.1f), new(.36f, 2.7f)], i * 15);
        shape.Pop();
    }

    protected override void Rim(GeometryBuilder shape, float x, int seed)
    {
        for (int i = 0; i < 4; i++)
            Branch(
                shape,
                new(x + i * 2 + Noise.Hash(i, seed), -.1f, Edge + .5f),
                .55f + .4f * Noise.Hash(i, seed, 1),
                i % 2 == 0 ? coral
                    : i == 1 ? gold
                    : Colour.Hex("B48CE8"),
                seed + i
            );
        // Shelves as high as the room, sorted by colour.
        shape
            .Push(new Vector3(x + Square / 2, -2.2f, Edge + Shelves))
            .Paint(wood * .8f, wood * .5f)
            .Box(new(0, 4, .5f), new(Square / 2, 4.4f, .2f), .02f);
        for (int post = 0; post < 2; post++) shape.Paint(wood * 1.2f, wood * .7f).Box(new(post * 4 - 4, 4, 0), new(.22f, 4.4f, .6f), .06f);
        for (int shelf = 0; shelf < 5; shelf++)
        {
            shape.Paint(wood * 1.25f, wood * .8f).Box(new(0, shelf * 1.7f, 0), new(Square / 2, .1f, .55f), .03f);
            for (int i = 0; i < 15; i++)
            {
                float chance = Noise.Hash(i, shelf, seed);
                if (chance < .12f) continue;
                var cover = spines[(shelf + (int)(x / Square) + 60 + (chance > .8f ? 1 : 0)) % spines.Length];
                shape
                    .Paint(cover, cover * .7f)
                    .Box(new(i * .51f - 3.6f, shelf * 1.7f + .65f + chance * .12f, -.1f), new(.21f, .52f + chance * .14f, .32f), .03f);
            }
        }
        shape.Pop();
    }

    private static void Branch(GeometryBuilder shape, Vector3 at, float size, Vector3 colour, int seed)
    {
        shape.Push(at, 0, seed * 40, 0, size).Paint(Colour.Lighter(colour, .25f), colour * .7f);
        shape.Tube(7, 5, [default, new(.1f, .8f, 0), new(0, 1.7f, 0)], [.2f, .16f, .1f]);
        for (int i = 0; i < 4; i++)
        {
            int side = i % 2 * 2 - 1;
            shape.Tube(
                6,
                5,
                [new(0, .4f + i * .25f, 0), new(side * .5f, .8f + i * .25f, i * .1f), new(side * .6f, 1.3f + i * .25f, i * .1f)],
                [.13f, .12f, .09f]
            );
        }
        shape.Pop();
    }

    // The slowest messenger carries the heaviest books.
    protected override void Sight(GeometryBuilder shape)
    {
        Vector3 skin = Colour.Hex("8CD8A0"), shell = Colour.Hex("C88850");
        shape.Paint(shell * 1.15f, shell * .6f).Ball(new(0, .65f, 0), new Vector3(1.6f, .85f, 1.15f), 22, 12);
        shape.Paint(Colour.Lighter(shell, .4f), shell).Lathe(24, 4, new(1.5f, .4f), new(1.72f, .5f), new(1.55f, .62f));
        for (int i = 0; i < 5; i++)
            shape.Paint(gold, shell)
                .Ball(new(i * .6f - 1.2f, .95f + .28f * (1 - MathF.Abs(i - 2) * .5f), -.72f), new Vector3(.23f, .2f, .14f));
        shape.Paint(skin, skin * .6f).Tube(10, 7, [new(-1.3f, .5f, -.2f), new(-2, .8f, -.3f), new(-2.2f, 1.15f, -.35f)], [.34f, .28f, .3f]);
        shape.Ball(new(-2.35f, 1.25f, -.35f), new Vector3(.48f, .4f, .4f))
            .Ball(new(-1, .1f, -1.25f), new Vector3(.75f, .13f, .42f)).Ball(new(1.3f, .1f, -1.05f), new Vector3(.55f, .12f, .34f));
        shape.Paint("2A2040").Ball(new(-2.5f, 1.36f, -.7f), new Vector3(.08f, .11f, .06f));
        for (int i = 0; i < 3; i++)
            Furnishings.Book(shape, new(.1f, 1.45f + i * .3f, 0), i * 20 - 18, .62f - i * .06f,
                i == 0 ? "E0605C" : i == 1 ? "F2C458" : "8C78D0");
    }

    protected override void Nearby(GeometryBuilder shape, int number)
    {
        for (int i = 0; i < 4 && number % 2 == 0; i++)
            Branch(shape, new(i * .8f - 1.2f, 0, i % 2 * -.3f), 1.1f - i % 2 * .4f, i % 2 == 0 ? coral : gold, i);
        for (int i = 0; i < 3 && number % 2 != 0; i++)
            Furnishings.Book(shape, new(-.1f, i * .36f, 0), i * 24 + 10, .8f - i * .07f, i == 0 ? "E0605C" : i == 1 ? "58B49C" : "8C78D0");
    }

    protected override void First(GeometryBuilder shape)
    {
        shape
            .Push(new Vector3(0, -.2f, 2.4f), 0, 0, 0, 1.25f)
            .Paint(wood * 1.2f, wood * .6f)
            .Lathe(14, 6, new(.8f, 0), new(.3f, .3f), new(.25f, 1), new(.7f, 1.2f), new(0, 1.2f));
        foreach (int side in Sides)
        {
            shape
                .Push(new Vector3(0, 1.95f, 0), 26, side * 12, 0)
                .Paint(coral, coral * .6f)
                .Box(new(side * 1.05f, 0, .14f), new(1.08f, .95f, .05f), .03f);
            shape.Paint(Vector3.One, cream).Box(new(side * 1, 0, 0), new(.98f, .86f, .12f), .06f);
            // On the left a map of islands, on the right what is known of them.
            for (int i = 0; i < 5; i++)
            {
                if (side < 0)
                    shape
                        .Paint(i % 2 == 0 ? Colour.Hex("58B49C") : gold)
                        .Ball(new(-1.5f + i * .26f, .45f - i * 37 % 5 * .22f, -.12f), new Vector3(.2f, .12f, .02f), 8, 4);
                else
                    shape.Paint(whale).Box(new(.95f, .55f - i * .26f, -.13f), new(.6f - i % 2 * .14f, .035f, .01f), .005f);
            }
            shape.Pop();
        }
        shape.Pop();
        Props.Lamp(shape, new(-2.7f, -.1f, 1.6f));
        Branch(shape, new(3.6f, -.5f, 2.2f), 1.5f, coral, 4);
    }

    protected override void Second(GeometryBuilder shape)
    {
        shape
            .Push(new Vector3(.2f, .9f, 3.7f), 0, -24, 0, 1.05f)
            .Paint(whale * 1.15f, whale * .8f)
            .Ball(new(0, .35f, 0), new Vector3(3, 1.5f, 1.5f), 24, 12);
        shape.Paint(cream, Colour.Hex("A8C4E0")).Ball(new(-.35f, -.18f, -.1f), new Vector3(2.5f, 1.08f, 1.45f), 22, 10);
        shape
            .Paint(whale * 1.1f, whale * .8f)
            .Tube(12, 9, [new(2.2f, .5f, 0), new(3.7f, .9f, .1f), new(4.5f, 1.7f, .1f)], [.95f, .42f, .2f]);
        foreach (int side in Sides)
            shape.Ball(new(4.6f + side * .5f, 1.95f + (side > 0 ? .12f : 0), .1f + side * .3f), new Vector3(.72f, .16f, .42f), 10, 5);
        shape.Ball(new(-.2f, -.6f, -1.5f), new Vector3(.75f, .2f, .5f), 10, 5);
        shape
            .Paint(Vector3.One)
            .Ball(new(-1.95f, .5f, -1.08f), new Vector3(.24f, .28f, .15f), 10, 7)
            .Paint(Colour.Hex("2A2040"))
            .Ball(new(-2, .48f, -1.2f), new Vector3(.14f, .18f, .1f), 8, 6);
        shape.Tube(5, 8, [new(-2.75f, -.1f, -.7f), new(-2.2f, -.32f, -1.08f), new(-1.5f, -.1f, -1.36f)], [.03f, .05f, .03f]);
        // The atlas, a hundred years overdue.
        shape
            .Push(new Vector3(-2.6f, 2.05f, -.2f), 0, 10, -12)
            .Paint(coral, coral * .7f)
            .Box(default, new(.7f, .17f, .5f), .04f)
            .Paint(cream)
            .Box(new(.04f, 0, -.04f), new(.68f, .11f, .5f), .02f)
            .Pop()
            .Pop();
        Branch(shape, new(-4.6f, -.6f, 2.4f), 1.25f, gold, 2);
    }

    protected override void Third(GeometryBuilder shape)
    {
        Landmarks.Clam(shape.Push(new Vector3(0, -.2f, 2.4f), 0, 0, 0, 1.3f), Land);
        shape.Pop();
        Branch(shape, new(-3.8f, -.4f, 2.4f), 1.5f, Colour.Hex("B48CE8"), 1);
        Branch(shape, new(3.9f, -.4f, 2.6f), 1.7f, coral, 3);
    }
}
