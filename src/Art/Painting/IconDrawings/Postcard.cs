/*
 * Paints a story place, seen from one fixed outlook, into a rounded frame. Draw looks the place up
 * by the last part of the path and turns to Vista when there is none by that name.
 */
using System.Numerics;
using Art.Scenery;
using static Art.Painting.IconDrawings.Paints;
using static Art.Painting.Shapes;

namespace Art.Painting.IconDrawings;

/// <summary>What a chapter of the story is known by, in a frame.</summary>
internal static class Postcard
{
    private static readonly Outlook from = new(64, StoryPlace.LeftView + new Vector3(0, 1.3f, 0), Pitch: 12, Away: 40, Breadth: 11.5f);

    /// <param name="path">Ends with the name of the chapter's place.</param>
    public static void Draw(Canvas canvas, string path)
    {
        // "a/b" gives "b"; without a slash LastIndexOf returns -1, so the whole path is the name.
        if (Places.OfStory(path[(path.LastIndexOf('/') + 1)..]) is not { } place)
        {
            Vista.Draw(canvas, Noise.Seed(path));
            return;
        }
        var frame = Box(0, 0, 29, 24, 7);
        var picture = place.Paint(canvas.Width, canvas.Height, from, canvas.Height);
        canvas.Fill(frame.Grow(2), Palette.Ink);
        for (int y = 0; y < canvas.Height; y++)
        {
            for (int x = 0; x < canvas.Width; x++)
            {
                // The picture has the canvas's own size, so both share x and y; partial cover
                // blends the frame's edge.
                float cover = canvas.Cover(frame(canvas.At(x, y)));
                if (cover > 0) canvas[x, y] = Vector4.Lerp(canvas[x, y], picture[x, y], cover);
            }
        }
        canvas.InnerGlow(frame, Gold, 2.4f, .9f);
    }
}
