/*
 * Gives a guild's flag its pictures and colours, shows or hides it, sets it on fire and lets it
 * flash when chosen. The child renderers are first sorted into cloths and pole, and the cloths are
 * then reached by their eflagIndex. SetFlag has to come before SetFlagStatus, which finds the
 * castle's fire through the SpatIndex stored there. The fire is borrowed from PoolAgent and held
 * in fxFire until the next status.
 */
using Host;
using Pool;

/// <summary>A guild's flag over a castle. A body's picture belongs to its model, so each texture names the model of its part.</summary>
public class GuildWarFlag : QelUIScenelet
{
    /// <summary>
    /// The values are positions in listRenderer, so they must keep the order in which the cloths
    /// are found among the children.
    /// </summary>
    public enum eflagIndex { frame, frame_deco, symbol }

    public enum eFlagStatus { disappear = -1, normal, small_fire, fire }

    private const int RowsBefore = 1000; // of the castles in their table
    private static readonly Color highlight = Color.Hex("12E84A");

    private readonly List<ModelRenderer> listRenderer = [];
    private ModelRenderer? flagpoleRenderer;
    private Glint? fxFire;

    /// <summary>The castle's index; -1 before the flag is dressed.</summary>
    public int SpatIndex { get; private set; } = -1;

    protected override void OnCreated() => init();

    protected override void OnEnabled()
    {
        // Sorting goes by an empty model name, and Dress gives the cloths a name. A second sorting
        // of a dressed flag would take them for poles, so it is done only while the list is empty.
        if (listRenderer.Count == 0) init();
    }

    protected override void OnDestroyed() => listRenderer.Clear();

    /// <summary>Only the pole has a look of its own from the beginning.</summary>
    private void init()
    {
        listRenderer.Clear();
        foreach (var part in this.GetComponentsInChildren<ModelRenderer>(includeInactive: true))
        {
            if (part.Model.Length > 0) flagpoleRenderer = part;
            else listRenderer.Add(part);
        }
    }

    public void SetFlag(
        Texture? waveMask,
        Texture? frame,
        Texture? frame_deco,
        Texture? symbol,
        Color frameColor,
        Color symbolColor,
        int index,
        float wavePower,
        float speed
    )
    {
        Dress(eflagIndex.frame, frame, frameColor);
        Dress(eflagIndex.frame_deco, frame_deco, Color.White);
        Dress(eflagIndex.symbol, symbol, symbolColor);
        foreach (var part in listRenderer)
        {
            // Without a mask the cloth hangs still, whatever wavePower says.
            part.SetNumber("wave", waveMask == null ? 0 : wavePower);
            part.SetNumber("pace", speed);
        }
        SpatIndex = index;
        ShowFlagBorder(false);
    }

    private void Dress(eflagIndex part, Texture? picture, Color colour)
    {
        var cloth = listRenderer[(int)part];
        (cloth.Model, cloth.Tint) = (picture == null ? "" : picture.Name, colour);
    }

    public void SetFlagStatus(eFlagStatus status)
    {
        // The old fire goes back to the pool first, so that a flag carries one at most and normal
        // or disappear leaves it with none.
        if (fxFire != null) PoolAgent.Despawn(fxFire.transform, false);
        fxFire = null;
        SetFlagRender(status != eFlagStatus.disappear);
        if (status is not (eFlagStatus.small_fire or eFlagStatus.fire)) return;
        // Castle 5 has row 1005.
        var castle = GuildWarBuildTable.GetData(SpatIndex + RowsBefore);
        var fire = PoolAgent.Spawn(
            PoolItem.Type.Effect,
            status == eFlagStatus.fire ? castle.CastleIcon_Coll : castle.CastleIcon_Dest,
            false
        );
        if (fire == null) return;
        fxFire = fire.GetOrAddComponent<Glint>();
        this.AddChildObject(fire);
        fxFire.Active();
    }

    public void SetFlagRender(bool view)
    {
        foreach (var part in listRenderer) part.SceneObject.SetActive(view);
        if (flagpoleRenderer != null) flagpoleRenderer.SceneObject.SetActive(view);
    }

    /// <summary>The chosen castle's flag shines.</summary>
    public void ShowFlagBorder(bool show)
    {
        var border = listRenderer[(int)eflagIndex.frame_deco];
        // White is also what SetFlag gives this part, so switching the border off restores the
        // dressed look.
        border.Tint = show ? highlight : Color.White;
        border.SetNumber("flash", show ? 0.35f : 0);
        border.SetColor("flash", highlight);
        listRenderer[(int)eflagIndex.symbol].SetNumber("flash", show ? 0.25f : 0);
        if (flagpoleRenderer == null) return;
        flagpoleRenderer.SetNumber("flash", show ? 0.2f : 0);
        flagpoleRenderer.SetColor("flash", highlight);
    }
}
