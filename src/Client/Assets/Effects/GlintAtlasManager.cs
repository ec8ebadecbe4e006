using Host;
using Rendering;

/// <summary>Packs the pictures of a battle's effects into one, so that all layers of a kind share a material.</summary>
public class GlintAtlasManager : QelSingleton<GlintAtlasManager>
{
    private const int LargestSide = 2048;

    // Keeps neighbouring pictures out of the edges.
    private const float Inset = 0.0005f;

    [Set] public Material[] glintAtlasMat = [];

    private Texture? glintAtlasTex;
    private readonly List<Texture> listTex = [];
    private readonly List<GlintAtlasInfo> listAtlasInfo = [];
    private readonly Dictionary<Texture, GlintAtlasInfo> dicTex = [];
    private readonly List<GlintLayer> found = [];
    private bool complate;

    public static bool InBattle
    {
        get
        {
            var scenes = Qel.Scene.SceneManager.instance;
            return scenes != null && scenes.current == eScene.battle;
        }
    }

    /// <param name="check">Only before the pictures are packed, and in a battle.</param>
    public void RegistEffectAtlas(Transform? effect, bool check)
    {
        if (effect == null || check && (complate || !InBattle)) return;
        found.Clear();
        effect.SceneObject.CollectComponents(found, includeInactive: true);
        bool active = effect.SceneObject.ActiveInHierarchy;
        foreach (var layer in found)
        {
            if (!IsPacked(layer.atlasType) || TextureOf(layer) is not { } texture) continue;
            if (!dicTex.TryGetValue(texture, out var info))
            {
                dicTex[texture] = info = new();
                listTex.Add(texture);
                listAtlasInfo.Add(info);
            }
            // An effect that shows already keeps what it has.
            layer.atlasInfo = active ? null : info;
            if (active) layer.useAtlas = false;
        }
    }

    public void RegistEffectAtlas(IReadOnlyList<Transform>? effects)
    {
        if (effects is null || complate || !InBattle) return;
        foreach (var effect in effects) RegistEffectAtlas(effect, false);
    }

    public void MakeGlintAtlasTexture()
    {
        if (listTex.Count == 0) return;
        Destroy(glintAtlasTex);
        var places = TexturePacker.Pack(listTex, LargestSide, out int width, out int height);
        glintAtlasTex = new Texture("glintatlas", width, height);
        for (int i = 0; i < places.Length; i++) listAtlasInfo[i].atlas = places[i];
        foreach (var material in glintAtlasMat) ShaderConstant.SetTexture(material, ShaderConstant.Type.DiffuseTex, glintAtlasTex);
        listTex.Clear();
        listAtlasInfo.Clear();
        complate = true;
    }

    public void ClearEffectAtlas()
    {
        if (glintAtlasTex != null)
        {
            Destroy(glintAtlasTex);
            foreach (var material in glintAtlasMat) ShaderConstant.SetTexture(material, ShaderConstant.Type.DiffuseTex, null);
        }
        glintAtlasTex = null;
        dicTex.Clear();
        listTex.Clear();
        listAtlasInfo.Clear();
        complate = false;
    }

    /// <summary>Moves a layer onto the packed picture; false when its own isn't there.</summary>
    public bool SetEffectAtlas(GlintLayer? el)
    {
        if (el == null || !complate || !InBattle || !IsPacked(el.atlasType) || !el.useAtlas) return false;
        if (TextureOf(el) is not { } texture || !dicTex.TryGetValue(texture, out var info)) return false;
        el.atlasInfo = info;
        if (info.atlas == info.initial) return false;
        var place = info.atlas;
        el.topLeftUV = new(
            place.Width * el.topLeftUV.X + place.X + Inset,
            place.Height * el.topLeftUV.Y - place.Y + 1 - place.Height + Inset
        );
        el.uvSize = new(el.uvSize.X * place.Width - 2 * Inset, el.uvSize.Y * place.Height - 2 * Inset);
        el.material = GetAtlasMaterial(el.atlasType);
        return true;
    }

    public Material? GetAtlasMaterial(eAtlasType atlasType) =>
        InBattle && IsPacked(atlasType) ? glintAtlasMat.ElementAtOrDefault((int)atlasType) : null;

    private static bool IsPacked(eAtlasType type) => type is > eAtlasType.none and < eAtlasType.max;

    private static Texture? TextureOf(GlintLayer layer) =>
        layer.material == null ? null : ShaderConstant.GetTexture(layer.material, ShaderConstant.Type.DiffuseTex);
}
