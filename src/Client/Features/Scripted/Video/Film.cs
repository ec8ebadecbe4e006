using System.Numerics;
using Host;

/// <summary>A video made of the game's own pictures and places, which drift, grow and turn, and of a sound; from
/// content/scripts/video.</summary>
public sealed class Film
{
    public float length;
    public string sound = "";
    public List<Shot> shots = [];

    public static Film? Load(string name) => ScriptFiles.Load<Film>("video/" + name);

    /// <summary>A picture or a text for a while; later ones lie over earlier ones.</summary>
    public sealed class Shot
    {
        public string picture = "white";

        /// <summary>Of the missions' texts; it takes the picture's place.</summary>
        public int text;

        /// <summary>A place with people in it takes the picture's place, and its size is added to the screen's. Only one can be seen at a
        /// time.</summary>
        public Tableau? tableau;
        public float start, length, fade = 0.4f, spin, growth = 1, additive;
        public Vector3 at, drift, size = new(1280, 720, 0);
        public Color color = Color.White;

        public void Show(Graphic graphic, float time)
        {
            float share = (time - start) / length;
            graphic.SceneObject.SetActive(share is >= 0 and < 1);
            graphic.Color = color with { A = color.A * Math.Clamp(MathF.Min(share, 1 - share) * length / fade, 0, 1) };
            (graphic.Rect.AnchoredPosition, graphic.Rect.SizeDelta) = ((at + drift * share).AsVector2(), size.AsVector2());
            graphic.Rect.LocalScale = new(float.Lerp(1, growth, share));
            graphic.Rect.LocalAngles = new(0, 0, spin * share);
            graphic.Additive = additive;
        }
    }
}
