/*
 * Paints a labyrinth whose size, colours and paths all follow from the level in its name. Draw
 * reads the level, lets Grow join the cells into a tree, and sets a hedge wherever two neighbours
 * are not joined. Cells are numbered row by row from the upper left, and both methods rely on
 * that. As the tree reaches every cell, there is a way from the entrance to the heart.
 */
using System.Globalization;
using System.Numerics;
using static Art.Painting.IconDrawings.Paints;
using static Art.Painting.Shapes;

namespace Art.Painting.IconDrawings;

/// <summary>A labyrinth from above, with its entrance and its heart. The number in "map_maze_3" says how large and wild it is.</summary>
internal static class MazePlan
{
    private const float Half = 27;

    private static readonly (string Ground, string Hedge)[] moods =
        [("F4DDA4", "6CC05A"), ("E8D8A8", "3C9A58"), ("E0C8C0", "8A5C9C"), ("D0D8E0", "4C8CA8"), ("ECC890", "C88438"),
            ("8C7CA8", "3C3468")];

    /// <returns>False, and nothing is drawn, for a name that is no labyrinth's.</returns>
    public static bool Draw(Canvas canvas, string name)
    {
        if (name.Split('_') is not ["map", "maze", var digits] || !int.TryParse(digits, CultureInfo.InvariantCulture, out int level))
            return false;
        // Only the colours stop at the last mood: level 9 looks like level 6 but still has 13
        // cells a side.
        var mood = moods[Math.Clamp(level, 1, moods.Length) - 1];
        Vector3 ground = Colour.Hex(mood.Ground), hedge = Colour.Hex(mood.Hedge);
        int cells = 4 + level;
        float cell = Half * 2 / cells, thick = cell * .19f;
        var behind = Grow(cells, level);

        canvas.Solid(Box(0, 0, Half + 3.4f, Half + 3.4f, 5), hedge * .62f, 2, 1.6f)
            .Gradient(Box(0, 0, Half, Half, 1), Colour.Lighter(ground, .2f), ground * .92f, -Half, Half);
        for (int at = 0; at < cells * cells; at++)
        {
            Vector2 m = Middle(at);
            // The last column must be left out before Joined is asked, as at + 1 would be in the
            // next row or past the end. Looking only right and down draws each hedge once; the
            // frame closes the outside.
            if (at % cells + 1 < cells && !Joined(at, at + 1)) Wall(m.X + cell / 2, m.Y, thick, cell / 2 + thick);
            if (at + cells < cells * cells && !Joined(at, at + cells)) Wall(m.X, m.Y + cell / 2, cell / 2 + thick, thick);
        }
        Vector2 heart = Middle(cells / 2 * cells + cells / 2), start = Middle(Start(cells));
        canvas.Glow(Circle(heart.X, heart.Y, cell * .2f), Gold, cell, .7f)
            .Solid(Star(heart.X, heart.Y, 5, cell * .62f, cell * .3f, .4f), Gold, 1.4f, 1);
        canvas.Solid(Circle(start.X, start.Y, cell * .34f), Red, 1.2f, 1);
        return true;

        Vector2 Middle(int at) => new((at % cells + .5f) * cell - Half, (at / cells + .5f) * cell - Half);

        // Either cell may have been reached from the other, so both directions count.
        bool Joined(int a, int b) => behind[a] == b || behind[b] == a;

        void Wall(float x, float y, float halfWidth, float halfHeight) => canvas
            .Fill(Box(x, y + thick * .7f, halfWidth, halfHeight, thick), Palette.Ink, .3f)
                .Fill(Box(x, y, halfWidth, halfHeight, thick), hedge * .75f)
            .Fill(Box(x, y - thick * .35f, halfWidth - thick * .25f, halfHeight - thick * .4f, thick * .6f), Colour.Lighter(hedge, .14f));
    }

    /// <summary>The lower left corner.</summary>
    private static int Start(int cells) => cells * (cells - 1);

    /// <summary>Joins all cells into one tree, and says for each from which one it is reached.</summary>
    private static int[] Grow(int cells, int seed)
    {
        // -2 marks a cell not yet reached and -1 the start, both outside the range of cell
        // numbers.
        int[] behind = [.. Enumerable.Repeat(-2, cells * cells)];
        var open = new Stack<int>([Start(cells)]);
        behind[open.Peek()] = -1;
        for (int step = 0; open.TryPeek(out int at); step++)
        {
            int[] free = [.. Around(at).Where(next => behind[next] == -2)];
            if (free.Length == 0)
            {
                open.Pop();
                continue;
            }
            // The factor keeps the index below the length even for a hash of 1: with three free
            // cells, 2.997 becomes 2.
            int chosen = free[(int)(Noise.Hash(step, seed, 7) * free.Length * .999f)];
            behind[chosen] = at;
            open.Push(chosen);
        }
        return behind;

        IEnumerable<int> Around(int at)
        {
            if (at % cells > 0) yield return at - 1;
            if (at % cells < cells - 1) yield return at + 1;
            if (at >= cells) yield return at - cells;
            if (at < cells * (cells - 1)) yield return at + cells;
        }
    }
}
