using Host;
using QelNotify;
using static Kit;

/// <summary>A hero in a skin, alive in a window. Dragging turns him and a tap makes him answer.</summary>
public class HeroModelView : Component, ILook, IDrag, IPointerClick, IScroll
{
    private const float PictureAspect = 16f / 9;

    [Ui] private RawImage rawImg_;

    private bool isShown_;

    Box ILook.Look() => Place(out rawImg_);

    public void Show(UnitSkinTable skin, Action? shown = null, HeroGrowthManager.EnterType how = HeroGrowthManager.EnterType.None) =>
        Show(UnitTable.table_.FindData(skin.Unit), skin.Index, shown, how);

    public void Show(UnitTable? unit, int skin, Action? shown = null, HeroGrowthManager.EnterType how = HeroGrowthManager.EnterType.None)
    {
        var stage = HeroGrowthManager.instance;
        rawImg_.Enabled = isShown_;
        if (stage == null || unit is null) return;
        isShown_ = true;
        stage.Show(unit, skin, true, how, () =>
        {
            if (this == null || !isShown_) return;
            stage.Camera.Background = QelColor.RenderTextureMaskColor;
            var picture = stage.GetCameraTexture();
            (rawImg_.Texture, rawImg_.Enabled) = (picture == null ? null : picture.Name, true);
            shown?.Invoke();
        });
    }

    public void OnDrag(PointerEvent e) => HeroGrowthManager.instance!.OnDrag(e);
    public void OnScroll(PointerEvent e) => HeroGrowthManager.instance!.OnScale(1 + e.Scroll);
    public void OnPointerClick(PointerEvent e) => PlayHeroTouchAni.TempInstance.BroadCast();

    /// <summary>The middle of the picture.</summary>
    protected override void OnLateFrame()
    {
        var size = ((UIRect)rawImg_.Transform).Size;
        float share = size.Y > 0 ? size.X / size.Y / PictureAspect : 1;
        rawImg_.Part = new((1 - share) / 2, 0, share, 1);
    }

    protected override void OnDisabled()
    {
        if (isShown_ && HeroGrowthManager.instance != null) HeroGrowthManager.instance.Hide();
        isShown_ = false;
    }
}

/// <summary>The picture of a skin. Of several that are asked for, the last one stays.</summary>
public class CostumePortrait : Component, ILook
{
    [Ui] private RawImage rawImage_;

    private int skinIndex_;

    Box ILook.Look() => Place(out rawImage_);

    public void Show(UnitSkinTable skin)
    {
        if (skinIndex_ == skin.Index) return;
        (skinIndex_, rawImage_.Enabled) = (skin.Index, false);
        HeroPictures.LoadAny(skin, picture =>
        {
            if (this != null && picture != null && skinIndex_ == skin.Index) (rawImage_.Texture, rawImage_.Enabled) = (picture.Name, true);
        });
    }
}

/// <summary>What costumes add to their wearer, a line for each hit of their skills.</summary>
public class CostumeStats : Component, ILook
{
    private const int Lines = 3;

    [Ui] private List<uHeroSkinSlot_Stats> skinStatsList_;

    Box ILook.Look() => Column(Several(out skinStatsList_, Lines)).Tight();

    public static IEnumerable<int> GetIncludedSkills(UnitSkinTable skin) =>
        skin.CostumeSkill > 0 ? SkillTable.table_.FindData(skin.CostumeSkill)?.SkillHit.Where(static hit => hit > 0) ?? [] : [];

    /// <summary>In one line, where there is no room for all.</summary>
    public static string FirstOf(UnitSkinTable skin) =>
        GetIncludedSkills(skin).FirstOrDefault() is > 0 and var hit ? string.Join(' ', uHeroSkinSlot_Stats.Words(skin.Index, hit, 1)) : "";

    public void Show(params IEnumerable<UnitSkinTable> skins)
    {
        var hits = skins.SelectMany(static skin => GetIncludedSkills(skin).Select(hit => (Skin: skin.Index, Hit: hit))).ToList();
        for (int i = 0; i < Lines; i++) skinStatsList_[i].Init(i < hits.Count ? hits[i].Skin : -1, i < hits.Count ? hits[i].Hit : -1, 1);
    }
}
