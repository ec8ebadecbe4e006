using System.Collections.Frozen;
using System.Numerics;
using Art.Meshes;
using Art.Painting;

namespace Art.Scenery;

/// <summary>
/// The goods of an offer on a shop's table, as models. The name is that of their icon: in what they lie, and then what lies there with its
/// colour, as "basket_gem_blue_ticket_pink_coin". Whoever presents them stands behind the table.
/// </summary>
public static class Offers
{
    /// <summary>The table's height, and how far it reaches towards whoever stands behind it.</summary>
    public const float Top = .2f, Back = .3f;

    private const string Hoard = "hoard", Single = "one";

    private const float Left = -9, Right = 4, Front = -.62f, Board = .184f;

    /// <summary>How far the cloth under the goods reaches to both sides.</summary>
    private const float Cloth = .78f;

    private static readonly Vector3 wood = Colour.Hex("C08048"), gold = Colour.Hex("FFCB52"), inShade = new(.40f, .30f, .42f);

    private static readonly FrozenDictionary<string, Vessel> vessels = new Dictionary<string, Vessel>
    {
        ["basket"] = new(Vessels.Basket, .39f, .27f, .38f, true, "7A4CC8"),
        ["crate"] = new(Vessels.Crate, .38f, .26f, .34f, true, "3C8C8C"),
        ["bowl"] = new(Vessels.Bowl, .38f, .28f, .28f, true, "C84C5C"),
        ["cart"] = new(Vessels.Cart, .42f, .26f, .44f, true, "4C64C8"),
        ["chest"] = new(Vessels.Chest, .41f, .22f, .36f, false, "B83A54"),
        ["pouch"] = new(Vessels.Pouch, .28f, .22f, .47f, false, "3C8C78"),
        ["teacup"] = new(Vessels.Cup, .30f, .26f, .34f, false, "C86A3C"),
        ["kettle"] = new(Vessels.Kettle, .27f, .24f, .40f, false, "54489C"),
    }.ToFrozenDictionary();

    private static readonly FrozenDictionary<string, (Action<GeometryBuilder> Build, string Cloth)> alone =
        new Dictionary<string, (Action<GeometryBuilder>, string)>
        {
            ["gift"] = (SingleGoods.Stairs, "4C64C8"),
            ["compass"] = (SingleGoods.Compass, "2C8C74"),
            ["book"] = (SingleGoods.Book, "3C8C8C"),
            ["map"] = (SingleGoods.Map, "7A4CC8"),
            ["lantern"] = (SingleGoods.Lantern, "54489C"),
            ["shield"] = (SingleGoods.Shield, "B83A54"),
            ["helmet"] = (SingleGoods.Helmet, "B83A54"),
            ["bag"] = (static shape => PackCounter.Satchel(shape.Push(new Vector3(0, 0, .04f), 0, 8, 0, .74f)), "3C8C78"),
        }.ToFrozenDictionary();

    /// <summary>What is sold by a single thing, and comes in something nevertheless.</summary>
    private static readonly FrozenDictionary<string, string> packed = new Dictionary<string, string>
    {
        ["bread"] = "basket_bread_apple_biscuit", ["mail"] = "crate_mail_gem_blue", ["ticket"] = "chest_ticket_pink_gem_blue",
    }.ToFrozenDictionary();

    /// <param name="Build">The vessel itself, standing on the ground.</param>
    /// <param name="Wide">How wide and deep its opening is, from the middle, and how high.</param>
    /// <param name="IsHeld">Whether both hands can take hold of it from behind.</param>
    private sealed record Vessel(Action<GeometryBuilder> Build, float Wide, float Deep, float High, bool IsHeld, string Cloth);

    /// <summary>Whether somebody stands right behind it and holds it; otherwise he stands at its left.</summary>
    public static bool IsHeld(string name) => vessels.TryGetValue(Named(name)[0], out var vessel) && vessel.IsHeld;

    public static MeshData Build(string name)
    {
        string[] words = Named(name);
        var shape = new GeometryBuilder();
        shape.Push(new Vector3(0, Top, 0));
        int table;
        if (vessels.TryGetValue(words[0], out var vessel))
        {
            Table(shape, Colour.Hex(vessel.Cloth), vessel.Wide + .06f, vessel.Deep + .06f);
            table = shape.VertexCount;
            vessel.Build(shape);
            var goods = Pieces.Read(words.AsSpan(1));
            Heap(shape, goods, vessel);
            Spill(shape, goods, vessel.Wide + .1f);
        }
        else
        {
            var (build, cloth) = alone.GetValueOrDefault(words[0], alone["gift"]);
            Table(shape, Colour.Hex(cloth), .44f, .2f);
            table = shape.VertexCount;
            build(shape);
            Spill(shape, Pieces.Read(["gem", "blue", "coin"]), .5f);
        }
        GoodsShading.Apply(shape, table);
        return shape.ToMesh();
    }

    /// <summary>Only the vessel and what lies in it, standing on the ground; nothing for a name that begins with no vessel.</summary>
    public static MeshData? BuildAlone(string name)
    {
        string[] words = name.Split('_');
        if (words[0] == Single) return BuildSingle(Pieces.Read(words.AsSpan(1))[0]);
        if (words[0] == Hoard) return BuildHoard(Pieces.Read(words.AsSpan(1)));
        var shape = new GeometryBuilder();
        if (!Pack(shape, name)) return null;
        GoodsShading.Apply(shape);
        return shape.ToMesh();
    }

    /// <summary>Adds the same to a shape; false for a name that begins with no vessel.</summary>
    internal static bool Pack(GeometryBuilder shape, string name)
    {
        string[] words = name.Split('_');
        if (!vessels.TryGetValue(words[0], out var vessel)) return false;
        vessel.Build(shape);
        var goods = Pieces.Read(words.AsSpan(1));
        if (words is [_, "bolt", ..]) Stand(shape, goods[0], vessel);
        else Heap(shape, goods, vessel);
        return true;
    }

    private static MeshData BuildSingle(Ware piece)
    {
        var shape = new GeometryBuilder();
        // All are turned to whoever looks at them, also what lies flat in a heap.
        if (piece.IsTall) shape.Push(default, 12, -8, 6);
        else shape.Push(default, -62, 0, 12);
        piece.Build(shape);
        shape.Pop();
        GoodsShading.Apply(shape);
        return shape.ToMesh();
    }

    /// <summary>Goods that no vessel holds: a full chest stands up to its lock in what has fallen out of it.</summary>
    private static MeshData BuildHoard(List<Ware> goods)
    {
        const int Fallen = 150;
        const float Raised = .16f, Wide = .7f, Deep = .47f, High = .34f;
        var shape = new GeometryBuilder();
        shape.Push(new Vector3(0, Raised, .12f));
        vessels["chest"].Build(shape);
        Heap(shape, goods, vessels["chest"]);
        shape.Pop();
        // What lies deeper isn't seen, but nothing may be seen through the heap.
        shape.Paint("6E3C24", "3C1C20").Ball(new(0, 0, -.02f), new Vector3(Wide * .92f, High * .74f, Deep * .86f), 24, 12);
        for (int i = 0; i < Fallen; i++)
        {
            float far = MathF.Sqrt((i + .5f) / Fallen), turn = i * 2.4f;
            var at = new Vector3(MathF.Sin(turn) * far * Wide, High * (1 - far * far) * .8f + .04f, MathF.Cos(turn) * far * Deep - .02f);
            Drop(shape, goods[i % goods.Count], at, i, 1.16f);
        }
        GoodsShading.Apply(shape);
        return shape.ToMesh();
    }

    /// <summary>Three of them, upright and large: in a heap nobody would know them for lightning.</summary>
    private static void Stand(GeometryBuilder shape, Ware piece, Vessel vessel)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 0, 1])
        {
            shape.Push(new Vector3(side * .2f, vessel.High + (side == 0 ? .3f : .2f), side == 0 ? .08f : -.06f), -6, 0, side * -20, side == 0 ? 1.8f : 1.5f);
            piece.Build(shape);
            shape.Pop();
        }
    }

    private static string[] Named(string name)
    {
        string[] words = name.Split('_');
        return packed.TryGetValue(words[0], out string? whole) ? whole.Split('_') : words;
    }

    /// <summary>What is long stands behind, and what is small lies before it in a heap.</summary>
    private static void Heap(GeometryBuilder shape, List<Ware> goods, Vessel vessel)
    {
        List<Ware> tall = goods.FindAll(static piece => piece.IsTall), small = goods.FindAll(static piece => !piece.IsTall);
        int standing = tall.Count == 0 ? 0 : small.Count == 0 ? 5 : Math.Max(3, tall.Count * 2);
        for (int i = 0; i < standing; i++)
        {
            float at = standing == 1 ? 0 : i * 2f / (standing - 1) - 1, up = vessel.High + (small.Count == 0 ? .1f : .17f) - .05f * at * at;
            shape.Push(new Vector3(at * vessel.Wide * .72f, up, vessel.Deep * (.46f - .2f * (i % 2))), -6, at * -12, at * -24 + 5 * (i % 2 - .5f), 1.16f);
            tall[i % tall.Count].Build(shape);
            shape.Pop();
        }
        int front = small.Count == 0 ? 0 : 19;
        for (int i = 0; i < front; i++)
        {
            float far = MathF.Sqrt((i + .4f) / front), turn = i * 2.4f, size = standing > 0 ? .92f : 1.08f;
            var at = new Vector3(MathF.Sin(turn) * far * vessel.Wide * .84f, vessel.High - .05f + (standing > 0 ? .1f : .2f) * (1 - far * far), MathF.Cos(turn) * far * vessel.Deep * .8f - (standing > 0 ? .05f : 0));
            Drop(shape, small[i % small.Count], at, i, size);
        }
        // Without small things the long ones fill the front, too.
        for (int i = 0; small.Count == 0 && i < 4; i++)
        {
            shape.Push(new Vector3((i - 1.5f) * vessel.Wide * .42f, vessel.High + .02f, -vessel.Deep * .4f), -16, 0, (i - 1.5f) * -14, 1);
            tall[i % tall.Count].Build(shape);
            shape.Pop();
        }
    }

    /// <summary>One of many in a heap, as it has fallen. Discs show their faces: seen from the side, many of them would be a tangle.</summary>
    private static void Drop(GeometryBuilder shape, Ware piece, Vector3 at, int number, float size)
    {
        float lean = Noise.Hash(number, 3), aside = Noise.Hash(number, 5) - .5f;
        if (piece.IsDisc) shape.Push(at, -58 + 22 * lean, 30 * aside, 26 * aside, size);
        else shape.Push(at, -36 + 45 * lean, number * 67, 36 * aside, size);
        piece.Build(shape);
        shape.Pop();
    }

    /// <summary>A few lie on the cloth.</summary>
    private static void Spill(GeometryBuilder shape, List<Ware> goods, float aside)
    {
        ReadOnlySpan<(float X, float Z)> places = [(-aside, -.26f), (aside - .02f, -.3f), (-aside + .14f, -.4f), (aside + .13f, -.12f), (.12f, -.47f)];
        var small = goods.FindAll(static piece => !piece.IsTall);
        if (small.Count == 0) return;
        for (int i = 0; i < places.Length; i++)
        {
            shape.Push(new Vector3(places[i].X, .06f, places[i].Z), -18, i * 50, 14 * (i % 2 - .5f), .9f);
            small[i % small.Count].Build(shape);
            shape.Pop();
        }
    }

    /// <summary>Boards with their grain, and a cloth with a golden hem. The shadow of what stands there is part of their colours.</summary>
    private static void Table(GeometryBuilder shape, Vector3 cloth, float wide, float deep)
    {
        shape.Paint(Vector3.One, Vector3.One, .16f);
        Sheet(shape, new(Left, 0, Front), new(Right - Left, 0, 0), new(0, 0, Back - Front), Vector3.UnitY, 420, 30, (u, v) =>
        {
            float x = Left + u * (Right - Left), z = Front + v * (Back - Front);
            return Planed(x, z - Front, wood) * Shade(x, z, wide, deep);
        });
        Sheet(shape, new(Left, -.5f, Front), new(Right - Left, 0, 0), new(0, .5f, 0), -Vector3.UnitZ, 420, 24, (u, v) =>
            Planed(Left + u * (Right - Left), v * .5f + 7, wood * (v > .9f ? 1.12f : .5f + .26f * v)));
        shape.Paint(cloth, cloth, .12f);
        Sheet(shape, new(-Cloth, .006f, Front - .006f), new(Cloth * 2, 0, 0), new(0, 0, Back - Front), Vector3.UnitY, 90, 50, (u, v) =>
        {
            float x = (u * 2 - 1) * Cloth, z = Front + v * (Back - Front);
            return Woven(x, z, cloth, Cloth - MathF.Abs(x)) * Shade(x, z, wide, deep);
        });
        Sheet(shape, new(-Cloth, -.2f, Front - .012f), new(Cloth * 2, 0, 0), new(0, .206f, 0), -Vector3.UnitZ, 90, 20, (u, v) =>
            Woven((u * 2 - 1) * Cloth, v * .2f, cloth * (.66f + .34f * v), MathF.Min(Cloth * (1 - MathF.Abs(u * 2 - 1)), v * .206f)));
        for (int i = 0; i < 27; i++)
            shape.Paint(gold, gold * .6f, .6f).Ball(new((i - 13) * .0585f, -.212f, Front - .014f), new Vector3(.018f, .03f, .014f), 8, 6);
    }

    private static Vector3 Woven(float x, float y, Vector3 cloth, float toHem)
    {
        float folds = 1 + .07f * MathF.Sin(x * 21 + y * 6) + .06f * (Noise.Value(x * 70, y * 70, 5) - .5f);
        return (toHem is > .03f and < .062f ? gold * .96f : cloth) * folds;
    }

    /// <summary>Wood with its grain along x, in boards.</summary>
    internal static Vector3 Planed(float x, float across, Vector3 tone)
    {
        int board = (int)MathF.Floor(across / Board);
        float within = across / Board - board, grain = Noise.Fractal(x * 1.1f + board * 13.7f, across * 34, 3, 11);
        float seam = within < .07f ? .5f : within < .15f ? 1.14f : 1;
        return tone * (.76f + .46f * grain + .1f * Noise.Hash(board, 3)) * seam;
    }

    private static Vector3 Shade(float x, float z, float wide, float deep)
    {
        float under = new Vector2(x / (wide * 1.08f), z / (deep * 1.12f)).Length(), beside = new Vector2((x - .16f) / (wide * 1.15f), (z - .07f) / (deep * 1.2f)).Length();
        float light = MathF.Min(Curve.Smooth(.7f, 1.25f, under), .32f + .68f * Curve.Smooth(.74f, 1.36f, beside));
        return Vector3.Lerp(inShade, Vector3.One, light);
    }

    /// <summary>A flat rectangle whose corners have colours of their own.</summary>
    internal static void Sheet(GeometryBuilder shape, Vector3 at, Vector3 along, Vector3 up, Vector3 normal, int columns, int rows, Func<float, float, Vector3> colour)
    {
        int first = 0;
        bool isTurned = Vector3.Dot(Vector3.Cross(along, up), normal) < 0;
        for (int j = 0; j <= rows; j++)
            for (int i = 0; i <= columns; i++)
            {
                float u = i / (float)columns, v = j / (float)rows;
                int corner = shape.Vertex(at + along * u + up * v, normal, colour(u, v));
                if (i == 0 && j == 0) first = corner;
            }
        for (int j = 0; j < rows; j++)
            for (int i = 0; i < columns; i++)
            {
                int a = first + j * (columns + 1) + i, b = a + 1, c = a + columns + 1, d = c + 1;
                shape.Triangle(a, isTurned ? d : b, isTurned ? b : d);
                shape.Triangle(a, isTurned ? c : d, isTurned ? d : c);
            }
    }
}
