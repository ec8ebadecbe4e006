public partial class UIManager
{
    public static void CloseUI(eUIType uiType)
    {
        if (instance == null) return;
        var ui = GetUI(uiType);
        if (ui != null) CloseUI(ui);
        else if (IsMulti(uiType)) QelDebug.LogError($"exist multi flag eUIType : {uiType} => use UIManager.CloaseUI(UIBase ui)");
        else QelDebug.LogWarning("find failed eUIType : " + uiType);
    }

    public static void CloseUI(UIBase? ui)
    {
        if (ui == null) return;
        ui.CloseUI();
        if (ui.LoadParam is not { } load) return;
        if (load.IsDestroy) DestroyUI(ui);
        if (load.IsMain) TellBase();
    }

    public static void DestroyUI(eUIType uiType)
    {
        if (instance == null) return;
        var ui = GetUI(uiType);
        if (ui != null) DestroyUI(ui);
        else if (IsMulti(uiType)) QelDebug.LogError($"exist multi flag eUIType : {uiType} => use UIManager.DestroyUI(UIBase ui)");
        else QelDebug.LogError("find failed eUIType : " + uiType);
    }

    public static void DestroyUI(UIBase? ui)
    {
        if (ui == null) return;
        if (GetUI(ui.UIType) == ui) instance!.container_.Remove(ui.UIType);
        ui.DestroyUI();
        ui.SceneObject.SafeDestroy();
    }

    public static void ShowUI(eUIType uiType)
    {
        var ui = GetUI(uiType);
        if (ui != null) ui.Show();
    }

    public static void HideUI(eUIType uiType)
    {
        var ui = GetUI(uiType);
        if (ui != null) ui.Hide();
    }

    /// <summary>Closes the windows of that layer and of those above it, but blocking ones and lasting ones only when they are
    /// meant.</summary>
    public static void CloseUIAll(eUILayer uiLayer)
    {
        foreach (var ui in UILayerSystem.GetLayerItems().ToArray())
            if (IsFrom(ui, uiLayer)) CloseUI(ui);
    }

    /// <summary>Closes main screens from that layer on, or all others. Windows that give way are closed either way.</summary>
    public static void CloseMainUIAll(eUILayer uiLayer, bool isMain)
    {
        foreach (var ui in UILayerSystem.GetLayerItems().ToArray())
            if (IsFrom(ui, uiLayer) && ui.LoadParam is { } load && (load.IsMain == isMain || load.IsClose)) CloseUI(ui);
    }

    public static void CloseMainUIAll(bool isMain)
    {
        CloseMainUIAll(eUILayer.layer0, isMain);
        CloseMainUIAll(eUILayer.layer3, true);
        CloseMainUIAll(eUILayer.layer_block, isMain);
        CloseMainUIAll(eUILayer.layer_always, isMain);
    }

    /// <summary>Before another scene: closes and destroys what isn't made to last.</summary>
    public void Clear()
    {
        RemoveAll(static load => !load.IsDontDestroy);
        QelResource.Unload();
        UIBase.Clear();
    }

    /// <summary>Before the interface is built anew within a scene: nothing lasts.</summary>
    public void ClearForReSetUp()
    {
        RemoveAll(static _ => true);
        UIBase.Clear();
    }

    private void RemoveAll(Predicate<UILoadInfo.Param> leaves)
    {
        StopAllTasks();
        // Windows of which there may be several are only known to their layers.
        UIBase[] leaving =
        [
            .. container_
                .Values.Concat(UILayerSystem.GetLayerItems())
                .Distinct()
                .OfType<UIBase>()
                .Where(ui => ui != null && leaves(ui.LoadParam!)),
        ];
        foreach (var ui in leaving) ui.CloseUI();
        foreach (var ui in leaving) DestroyUI(ui);
    }

    private static bool IsFrom(UIBase ui, eUILayer layer) =>
        ui.Layer == layer || ui.Layer is not (eUILayer.layer_block or eUILayer.layer_always) && ui.Layer >= layer;

    private static bool IsMulti(eUIType uiType) => UILoadInfo.GetParam(uiType) is { IsMulti: true };
}
