using Host;
using QelNotify;
using static Kit;

/// <summary>Shows one film over the whole screen.</summary>
[Template("uis/kor/common/videoplayer"), Window(eUIType.Video_Player)]
public partial class uVideoPlayer : SkipOffer, ILook
{
    private const string Trailer = "trailer";

    [Ui] private SceneObject screen_;

    private readonly List<Graphic> shown = [];
    private readonly Dictionary<int, Diorama> dioramas = [];
    private Film? film;
    private string videoName = "";
    private Action<bool>? callback;
    private float time;
    private bool isSkippable, isLoop;

    public uVideoPlayer() => layer_ = eUILayer.layer_always;

    public bool IsPlaying => film != null;

    protected override bool IsSkippable => isSkippable;

    /// <param name="endCallback">Hears true when a film that goes round begins anew, and false when it has stopped.</param>
    public void PlayVideo(string name, Film clip, bool loop, Action<bool>? endCallback)
    {
        End();
        videoName = name;
        film = clip;
        isLoop = loop;
        isSkippable = !loop;
        callback = endCallback;
        time = 0;
        ShowTouches(false);
        screen_.SetActive(true);
        foreach (var shot in clip.shots) shown.Add(Make(shot));
        CantorHelper.LoadAndPlaySound(clip.sound, SoundType.Timeline_Sound);
        ShowShots();
    }

    public void SetSkippable(bool skippable, bool loop)
    {
        (isSkippable, isLoop) = (skippable, loop);
        OnBGClick();
    }

    public override void OnHideUI()
    {
        base.OnHideUI();
        End();
    }

    protected override void Skip() => VideoSkip.DoVideoSkip();

    protected override void OnFrame()
    {
        base.OnFrame();
        if (film == null) return;
        if ((time += Clock.UnscaledDelta) >= film.length) CheckOver(film);
        ShowShots();
    }

    Box ILook.Look() => Offer(Color.Black, Place().As(out screen_));

    private static void ShowTouches(bool shown)
    {
        if (QelTouchComponent.instance != null) QelTouchComponent.instance.ShowtouchEffect = shown;
    }

    private void CheckOver(Film clip)
    {
        if (!isLoop)
        {
            UIManager.CloseUI(this);
            return;
        }
        time %= clip.length;
        var heard = callback;
        // Whoever waits for its end still hears of that.
        if (videoName != Trailer || isSkippable) callback = loops => { if (!loops) heard?.Invoke(false); };
        heard?.Invoke(true);
    }

    private void End()
    {
        if (film == null) return;
        var ended = callback;
        CantorHelper.StopAllOfSound(film.sound);
        (film, callback) = (null, null);
        ShowTouches(true);
        foreach (var graphic in shown) Destroy(graphic.SceneObject);
        foreach (var diorama in dioramas.Values) Destroy(diorama.SceneObject);
        shown.Clear();
        dioramas.Clear();
        ended?.Invoke(false);
    }

    private void ShowShots()
    {
        for (int i = 0; i < shown.Count; i++)
        {
            film!.shots[i].Show(shown[i], time);
            if (dioramas.TryGetValue(i, out var diorama)) diorama.SceneObject.SetActive(shown[i].SceneObject.ActiveSelf);
        }
    }

    private Graphic Make(Film.Shot shot)
    {
        var element = new SceneObject("shot", screen_, ui: true);
        if (shot.text > 0)
        {
            var words = Looks.Edge(Looks.Write(element.AddComponent<QelText>(), TextRole.Label, 36), 3);
            words.text = StringTable.GetData(eZorStringType.Mission, shot.text);
            return words;
        }
        if (shot.tableau != null)
        {
            var diorama = dioramas[shown.Count] = Diorama.Make("film");
            diorama.Set(shot.tableau);
            var view = element.AddComponent<RawImage>();
            (view.View, view.RaycastTarget) = (diorama.Eye, false);
            view.Rect.Fill();
            return view;
        }
        var image = element.AddComponent<Image>();
        (image.Sprite, image.RaycastTarget) = (new Sprite(shot.picture), false);
        return image;
    }
}
