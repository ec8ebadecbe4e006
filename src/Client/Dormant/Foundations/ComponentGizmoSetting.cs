/*
 * Holds default sizes and colours for drawing over a battlefield; the fields are public, so a tool
 * can change them on its own instance.
 */
using Host;

namespace Qel.Editor;

/// <summary>Sizes and colours of what tools draw over a battlefield.</summary>
public class ComponentGizmoSetting
{
    /// <summary>
    /// Channels run from 0 to 1, so 235 on a scale of 255 becomes about 0.92.
    /// </summary>
    private static readonly Color yellow = new(1, 235 / 255f, 4 / 255f), magenta = new(1, 0, 1), cyan = new(0, 1, 1);

    public float componentGizmoSize = 0.4f;
    public Color componentGizmoColor = yellow;
    public int componentFontSize = 15;
    public Color componentFontColor = magenta;
    public int heroFontSize = 15;
    public Color heroFontColor = yellow;
    public float spawnInfoGizmoSize = 0.4f;
    public Color spawnInfoGizmoColor_Boss = magenta;
    public Color spawnInfoGizmoColor_Normal = yellow;
    public int spawnInfoFontSize = 15;
    public Color[] spawnInfoFontColor = [cyan, Color.Green, Color.Red, yellow, magenta];
    public Color roundPathLineColor = cyan;
    public Color navMeshColor = new(0, 1, 0, 0.4f);
}
