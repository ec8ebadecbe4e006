using Host;
using Rendering;

/// <summary>The field of the guild war from above, with the flags of both guilds over their castles.</summary>
public class SGuildWarFieldView : MapStage<SGuildWarFieldView>, Qel.View.IView
{
    public const string cScenePath_ = "map104_guildselect";

    private const string resourcesKey_ = "resources_view_guildwarselect";

    private SceneObject? field_;
    private GuildWarFieldInfo? mapInfo_;

    [Set] private QelTimeLine? timeline_;

    /// <summary>The camera that flies over the field at the start of a war.</summary>
    [Set] private Camera? timelineCamera_;

    public Camera? Camera => mapInfo_ == null ? null : mapInfo_.Camera;
    public GuildWarFieldInfo? mazeMapInfo => mapInfo_;

    public float TimelineCameraFov => timelineCamera_ == null ? 0 : timelineCamera_.FieldOfView;
    public Transform? TimelineCameraTransform => timelineCamera_ == null ? null : timelineCamera_.Transform;

    protected override void OnDestroyed()
    {
        QelResources.At(resourcesKey_).Unload();
        base.OnDestroyed();
    }

    public void Init()
    {
        field_ = Scenes.Find(cScenePath_)?.Roots.FirstOrDefault(static o => o.Name == "GuildWarField");
        mapInfo_ = field_ == null ? null : field_.GetComponent<GuildWarFieldInfo>();
        if (mapInfo_ == null) QelDebug.LogError("[[SGuildWarFieldView]] Not found map info");
    }

    public void Show()
    {
        if (mapInfo_ == null) return;
        field_!.SetActive(true);
        mapInfo_.Init();
    }

    public void Hide()
    {
        if (field_ != null) field_.SetActive(false);
        QelResources.At(resourcesKey_).Unload();
        if (mapInfo_ != null) mapInfo_.Release();
    }

    public void SetFlag(bool isAlly, int index, GuildWarFlag.eFlagStatus status)
    {
        if (mapInfo_ != null) mapInfo_.SetFlag(isAlly, index, status);
    }

    public void ShowFlagBorder(bool isAlly, bool isShow, int index)
    {
        if (mapInfo_ != null) mapInfo_.ShowFlagBorder(isAlly, isShow, index);
    }

    public void AllFlagBorderOff()
    {
        for (int i = 0; i < GuildWarFieldInfo.CastleCount; i++)
        {
            ShowFlagBorder(true, false, i);
            ShowFlagBorder(false, false, i);
        }
    }

    // Nobody stands on this map.
    public void SetModel(int skinIndex, Transform parent, float angle) { }
    public void ApplyDissolve(int index, DissolveElement.Type type) { }

    public void LoadCompleteAction(Action? callback) => callback?.Invoke();

    public void PlayTimeLine(Action? finishCallback)
    {
        if (timeline_ == null)
        {
            finishCallback?.Invoke();
            return;
        }
        timeline_.gameObject.SetActive(true);
        timeline_.Init();
        timeline_.PlayTimeLine(finishCallback);
    }
}
