using System.Collections;
using System.Numerics;
using Host;

/// <summary>A card of the game during downloads.</summary>
public class uMiniGame_Slot : QelScenelet, IDesigned
{
    private const float flipTime = 0.05f, xScaleMin = 0.1f, yScaleMin = 1.15f;

    [Ui] private uMiniGame miniGame;
    [Ui] private Button selectButton;
    [Ui] private Image backImage;
    [Ui(Shown = Shown.No)] private Image bgImage;
    [Ui(Shown = Shown.No)] private Image heroImage;
    [Ui(Shown = Shown.No)] private SceneObject nameObject;
    [Ui(In = nameof(nameObject))] private QelText heroName;

    [Set] private Image star = null!;

    private bool isFlipping, isUnusable;

    public int HeroIndex { get; private set; }

    /// <summary>The other card of its hero was found, too.</summary>
    public bool IsMatched { get => nameObject.ActiveSelf; set => nameObject.SetActive(value); }

    /// <summary>Not in play in this round.</summary>
    public bool IsUnusable
    {
        get => isUnusable;
        set
        {
            isUnusable = value;
            (backImage.Alpha, backImage.Grey) = value ? (0.35f, 1) : (1, 0);
            star.Enabled = !value;
        }
    }

    public void Initialize(int idx, Sprite picture)
    {
        HeroIndex = idx;
        heroImage.Sprite = picture;
        heroName.SetLevelString(MiniGameRules.UnitOf(idx).Name);
        IsMatched = false;
    }

    public bool IsFrontSide() => heroImage.SceneObject.ActiveSelf;

    public void Flip() => Flip(!IsFrontSide());
    public void FlipToBackSide() => Flip(false);

    private void Flip(bool front)
    {
        StopAllTasks();
        StartTask(CoFlip(front));
    }

    [Click(nameof(selectButton))]
    public void OnSelect()
    {
        if (!IsMatched && !isFlipping && !IsUnusable) miniGame.OnSlotSelect(this);
    }

    private IEnumerator CoFlip(bool isImageActive)
    {
        isFlipping = true;
        miniGame.PlaySound(uMiniGame.eMinigameSound.flip);
        yield return Turn(Vector2.One, new(xScaleMin, yScaleMin));
        heroImage.SceneObject.SetActive(isImageActive);
        bgImage.SceneObject.SetActive(isImageActive);
        yield return Turn(new(xScaleMin, yScaleMin), Vector2.One);
        isFlipping = false;
    }

    private IEnumerator Turn(Vector2 from, Vector2 to)
    {
        for (float t = 0; t < flipTime;)
        {
            t += Clock.Delta;
            Transform.LocalScale = new(Vector2.Lerp(from, to, MathF.Min(t / flipTime, 1)), 1);
            yield return null;
        }
    }

    void IDesigned.Design()
    {
        selectButton.Fill(SceneObject);
        if (selectButton.Transform.Find("text") is { } made) DestroyNow(made.SceneObject);
        selectButton.Look = StateLook.None;
        selectButton.GetComponent<Image>()!.Color = Color.Clear;
        backImage.Fill(SceneObject);
        (backImage.Sprite, backImage.Type, backImage.PreserveAspect) = ("panel/neutral", ImageType.Sliced, false);
        star = Looks.Icon(backImage.SceneObject, "star", Theme.Icon("star"));
        star.Put(backImage.SceneObject, Alignment.MiddleCenter, 0, 2, 44, 44);
        bgImage.Fill(SceneObject);
        (bgImage.Sprite, bgImage.Type, bgImage.PreserveAspect) = ("panel/grade3", ImageType.Sliced, false);
        heroImage.Fill(SceneObject, 7, 7, 7, 7);
        Looks.Show(heroImage, null);
        foreach (var graphic in nameObject.GetComponents<Graphic>()) DestroyNow(graphic);
        nameObject.Put(SceneObject, Alignment.LowerCenter, 0, 5, uMiniGame.CardWidth - 12, 26);
        Looks.Panel(nameObject, "tooltip");
        heroName.Fill(nameObject, 5, 2, 5, 3);
        Looks.Write(heroName, TextRole.Label, 13);
        heroName.MinSize = 9;
        foreach (var image in (ReadOnlySpan<Image>)[backImage, bgImage, heroImage]) image.RaycastTarget = false;
    }
}
