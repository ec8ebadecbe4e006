/*
 * Starts and stops the effects of a screen by tag. Each entry pairs a tag with a parent transform
 * and remembers the effect it spawned; since effects are pooled, that reference is checked before
 * it is trusted to be still this entry's own.
 */
using Host;
using static GlintManager;

/// <summary>The effects of one screen, each with its place.</summary>
public class uEffectSpawner : Component
{
    [Set] public List<EffectData> effectDatas_ = [];

    public void Init(int sortingOrder)
    {
        // Only stored here; an effect that is already shown keeps its order until it is spawned
        // again.
        foreach (var data in effectDatas_) data.sortingOrder_ = sortingOrder;
    }

    /// <summary>
    /// The first entry with the tag, or null without a log entry; Show and Hide log a missing one.
    /// </summary>
    public EffectData? GetEffectData(eEffectTag effectTag) => effectDatas_.Find(data => data.effectType_ == effectTag);

    public void Show(eEffectTag effectTag) => Find(effectTag, "Spawn")?.PLAY();

    /// <param name="callback">Isn't called.</param>
    public void Spawn(eEffectTag effectTag, Action? callback) => Show(effectTag);

    public void Hide(eEffectTag effectTag)
    {
        if (Find(effectTag, "Hide") is not { } data) return;
        // An effect that has moved to another parent or is inactive is no longer ours to stop, so
        // only the reference is dropped.
        if (data.IsShown) data.glintObject_!.DeActive(false);
        data.glintObject_ = null;
    }

    private EffectData? Find(eEffectTag effectTag, string operation)
    {
        var data = GetEffectData(effectTag);
        if (data is null) QelDebug.LogError($"[QEL] : uEffectSpawner : {operation}() : Not found effect data : {effectTag}");
        return data;
    }

    public class EffectData
    {
        [Set] public int sortingOrder_;
        [Set] public eEffectTag effectType_ = eEffectTag.Lobby_Max;
        [Set] public Transform transform_;
        public Glint? glintObject_;

        /// <summary>The pool takes an effect with a life of its own back, and gives it to somebody else.</summary>
        internal bool IsShown => glintObject_ != null && glintObject_.transform.Parent == transform_ && glintObject_.gameObject.ActiveSelf;

        public void PLAY()
        {
            var effects = GlintManager.instance;
            // Showing twice does nothing, so a running effect isn't started again.
            if (IsShown || effects == null) return;
            glintObject_ = effects.SpawnUIEffect(effectType_, transform_, reuse: true, callback: null);
            // Spawning may give nothing, so the order is set only on an effect that came.
            if (glintObject_ != null) glintObject_.ChanageSortingOrder("UI", sortingOrder_);
        }
    }
}
