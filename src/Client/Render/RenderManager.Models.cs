using Host;

namespace Rendering;

public static partial class RenderManager
{
    [Pending("the look of each place")]
    public static void AddActorShadow(ModelData model) => Pending.Note();

    [Pending("the look of each place")]
    public static void SetShadowOption(ModelRenderer? shadow, ModelRenderer[] renderers) => Pending.Note();

    [Pending("the look of each place")]
    public static void ApplyFillLight(ModelData model) => Pending.Note();

    [Pending("the look of each place")]
    public static SceneObject? GetFloorShadow()
    {
        Pending.Note();
        return null;
    }

    [Pending("the look of each place")]
    public static void ReturnFloorShadow(SceneObject? shadow) => Pending.Note();

    [Pending("the look of each place")]
    public static void ScreenFilterOn(Color color, float cycleTime, bool isLock) => Pending.Note();

    /// <summary>The caller fills the same element again for the next hit.</summary>
    [Pending("the flash of a struck model")]
    public static void ApplyHitEffect(ModelData model, HitElement element) => Pending.Note();

    [Pending("the rim of light on a target")]
    public static void SwitchRimLight(ModelRenderer body, bool on) => Pending.Note();

    [Pending("the filter over the scene")]
    public static bool IsCameraFilterOn()
    {
        Pending.Note();
        return false;
    }

    [Pending("the look of each place")]
    public static void RemoveActorShadow(ModelData model) => Pending.Note();

    [Pending("models that fade")]
    public static void StopFade(ModelData model) => Pending.Note();

    [Pending("the flash of a struck model")]
    public static void StopHitAndRim(ZORBattleObject unit) => Pending.Note();

    [Pending("models that dissolve")]
    public static void ApplyDisslove(ModelData model, Action? callback, float cycleTime, float delay)
    {
        Pending.Note();
        callback?.Invoke();
    }
}
