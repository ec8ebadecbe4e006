using System.Collections;
using System.Numerics;
using Host;
using static Kit;

/// <summary>The stage of dialogues: figures or models over the game, and the box of who speaks.</summary>
[Template("uis/kor/common/dialogue"), Window(eUIType.Dialogue)]
public partial class uDialogue : UIBase, ILook
{
    /// <summary>The picture of a speaker, wide enough for shields and staffs.</summary>
    private static readonly Vector2 figureSize = new(770, 560);

    /// <summary>The lower edge of the figures, halfway up the box of the words: no feet show.</summary>
    private const float Floor = 106;

    /// <summary>The stage is as high as a usual window. In a higher one it stays at the lower edge, with the box.</summary>
    private const float StageHeight = 720;

    private const float ListeningSize = 0.93f;

    [Ui] private SceneObject touch_, imageRoot_;
    [Ui] private RawImage stage_;
    [Ui] private RectMask floor_;
    [Ui] private BlurredBackground veil_;
    [Ui] private uDialogueBox dialogueBox_;

    private readonly Dictionary<int, Image> usedImage_ = [];
    private DialogueModelManager? models;
    private Action? finishCallback_;

    public uDialogue() => layer_ = eUILayer.layer_popup;

    public uDialogueBox DialogueBox => dialogueBox_;
    public IReadOnlyDictionary<int, Image> UsedImage => usedImage_;

    /// <summary>Whether a skin is shown, as a picture or as a model.</summary>
    public bool Shows(int skin) => usedImage_.ContainsKey(skin) || models != null && models.Expects(skin);

    public DialogueModelManager Models
    {
        get
        {
            if (models != null) return models;
            models = new SceneObject(nameof(DialogueModelManager)).AddComponent<DialogueModelManager>();
            (stage_.View, stage_.Enabled) = (models.Eye, true);
            return models;
        }
    }

    /// <summary>Takes the place of a dialogue that is still running.</summary>
    /// <param name="isVeiled">Whether a window lies behind the dialogue, and is dimmed as the town always is.</param>
    public void Play(IEnumerator steps, Action? finishCallback, bool isVeiled = false)
    {
        veil_.Enabled = isVeiled || TownView.Current != null;
        StopAllTasks();
        finishCallback_ = finishCallback;
        StartTask(Run());

        IEnumerator Run()
        {
            yield return Qel.Steps.Guard(steps, static e => Log.Exception(e));
            OnDialogueClose();
        }
    }

    /// <summary>Somebody as he looks in that mood; he has one picture for each.</summary>
    public Image GetImage(int unitSkinID, eDialogueImageType mood = eDialogueImageType.dialogue)
    {
        if (!usedImage_.TryGetValue(unitSkinID, out var image))
        {
            image = usedImage_[unitSkinID] = new SceneObject("figure", imageRoot_, ui: true).AddComponent<Image>();
            (image.RaycastTarget, image.Rect.SizeDelta) = (false, figureSize);
        }
        image.Sprite = PictureOf(unitSkinID, mood);
        return image;
    }

    /// <summary>Whoever speaks comes forward; whoever listens stands a little behind him, with his mouth closed.</summary>
    public static void StandBy(Image figure, bool speaks, float brightness)
    {
        figure.Color = speaks ? Color.White : Listening(brightness);
        figure.Rect.SizeDelta = figureSize * (speaks ? 1 : ListeningSize);
        if (speaks) return;
        string name = figure.Sprite!.Name;
        figure.Sprite = Sprites.Get(PictureKinds.Speaker.Of("listening", name[(name.LastIndexOfAny(['/', ':']) + 1)..]).Name);
    }

    /// <summary>Whether he stands in the right half, as a picture or as a model.</summary>
    public bool IsAtRight(int skin) =>
        usedImage_.TryGetValue(skin, out var image) ? image.Rect.AnchoredPosition.X > 0
        : models != null && models.GetUnit(skin) is { } model && model.transform.LocalPosition.X > 0;

    /// <summary>Who doesn't speak stands in a cool, light shade: plain grey would make skin look ill.</summary>
    private static Color Listening(float brightness) => Color.Lerp(new(0, 0, 0.24f), Color.White, brightness);

    /// <summary>The portrait of a skin in a mood. Painting begins with the call, so that the picture is there when it is needed.</summary>
    public static Sprite PictureOf(int skin, eDialogueImageType mood)
    {
        string path = $"hero_images/{UnitSkinTable.GetData(skin).Icon}/{mood}";
        var picture = (Texture)QelResources.At(nameof(DialogueManager)).LoadAsset(path).obj!;
        return Sprites.Get(picture.Name.Replace($"/{PictureKinds.HalfFigure.Name}/", $"/{PictureKinds.Speaker.Name}/"));
    }

    public void ImageClearAll()
    {
        foreach (var image in usedImage_.Values) Destroy(image.SceneObject);
        usedImage_.Clear();
    }

    public void OnDialogueClose()
    {
        var finished = finishCallback_;
        UIManager.CloseUI(this);
        finished?.Invoke();
    }

    public void OnTouch() => dialogueBox_.OnTouch();

    public override eUIBackProcess OnProcessBackButton()
    {
        OnDialogueClose();
        return eUIBackProcess.done;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        stage_.Enabled = veil_.Enabled = false;
        dialogueBox_.SceneObject.SetActive(false);
    }

    public override void OnHideUI()
    {
        StopAllTasks();
        finishCallback_ = null;
        ImageClearAll();
        if (models != null) Destroy(models.SceneObject);
        models = null;
        DialogueManager.Blur(false);
        QelDialogueSound.StopAll();
        base.OnHideUI();
    }

    protected override void OnFrame()
    {
        // Without the box, a figure stands there whole.
        floor_.Enabled = dialogueBox_.IsSeen;
        if (models != null) models.Eye.TargetSize = Vector2.Round(stage_.Rect.Rect.Size * Canvas.PixelsPerUnit);
    }

    Box ILook.Look()
    {
        var look = Place(
            Place(out veil_).Inside(),
            Cover(OnTouch).Tint(new(0.03f, 0.02f, 0.07f, 0.08f)).As(out touch_).Named(nameof(touch_)).Inside(),
            Place(Place().AtFoot(StageHeight, 0, -Floor).As(out stage_), Place().AtFoot(StageHeight, 0, -Floor).As(out imageRoot_))
                .Inside(bottom: Floor).As(out floor_),
            Widget(out dialogueBox_).At(Alignment.LowerCenter, 0, 22, 1040, 160),
            Button(OnDialogueClose, "uTimeline_skip.OnClick").WithIcon("next").Neutral().At(Alignment.UpperRight, -24, -20, 148, 46));
        // Warm as a lit room, so that who talks there stands out.
        (stage_.RaycastTarget, veil_.RaycastTarget, veil_.Color) = (false, false, new(0.24f, 0.1f, 0.06f, 0.2f));
        return look;
    }
}
