using System.Numerics;

namespace Host;

public sealed record DropdownOption(string Text, Sprite? Image = null);

/// <summary>
/// Shows the chosen one of several options; a click opens the list. The template is an inactive
/// element with a scroll view, in whose content one toggle with a text stands for every option.
/// </summary>
public class Dropdown : Selectable, IPointerClick
{
    /// <summary>How far the picture of the list may reach beyond it.</summary>
    private const float Rim = 8;

    private SceneObject? list, blocker;

    [Set] private UIRect? template;
    [Set] private Text? caption;
    [Set] private List<DropdownOption> options = [];
    [Set] private int value;
    [Set] private UIEvent<int> onValueChanged = new();

    public UIRect? Template { get => template; set => template = value; }
    public Text? Caption { get => caption; set { caption = value; ShowValue(); } }
    public IReadOnlyList<DropdownOption> Options => options;
    public UIEvent<int> OnValueChanged => onValueChanged;
    public bool IsOpen => list != null;

    public int Value
    {
        get => value;
        set
        {
            value = Math.Clamp(value, 0, Math.Max(0, options.Count - 1));
            if (this.value == value) return;
            this.value = value;
            ShowValue();
            onValueChanged.Invoke(value);
        }
    }

    public void SetOptions(IEnumerable<string> texts) => SetOptions(texts.Select(static t => new DropdownOption(t)));

    public void SetOptions(IEnumerable<DropdownOption> all)
    {
        options = [.. all];
        value = Math.Clamp(value, 0, Math.Max(0, options.Count - 1));
        ShowValue();
    }

    public void SetSilently(int value)
    {
        this.value = value;
        ShowValue();
    }

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (!CanReact) return;
        if (IsOpen) Close(); else Open();
    }

    public void Open()
    {
        if (IsOpen || template == null || options.Count == 0 || Canvas.Above(Transform)?.Sorting is not { } canvas) return;
        var root = canvas.Root.SceneObject;
        // A click beside the list closes it.
        blocker = new SceneObject("dropdown blocker", root, ui: true);
        blocker.Rect.Fill();
        blocker.AddComponent<Image>().Color = Color.Clear;
        blocker.AddComponent<Button>().OnClick.Add(Close);
        OnTop(blocker, canvas, 3);
        list = CreateList(template!.SceneObject);
        OnTop(list, canvas, 4);
        FillList(list);
    }

    public void Close()
    {
        if (blocker != null) Destroy(blocker);
        if (list != null) DestroyList(list!);
        list = blocker = null;
    }

    protected virtual SceneObject CreateList(SceneObject template)
    {
        var made = template.Copy(template.Transform.Parent!.SceneObject);
        made.Name = "dropdown list";
        made.SetActive(true);
        // Below the root no mask of the window cuts the list; there it keeps the place and the width that it has here.
        var (rect, size, place) = (made.Rect, made.Rect.Size, made.Rect.Position);
        rect.AnchorMin = rect.AnchorMax = new(0.5f);
        rect.SizeDelta = size;
        rect.SetParent(Canvas.Above(Transform)!.Root.Transform, keepWorldPlace: false);
        rect.Position = place;
        return made;
    }

    protected virtual void DestroyList(SceneObject list) => Destroy(list);

    protected override void OnDisabled() => Close();

    /// <summary>A long list moves up until its end is in the window.</summary>
    protected override void OnLateFrame()
    {
        if (list == null) return;
        var rect = list!.Rect;
        float lowestTop = rect.Size.Y + Rim - ((UIRect)rect.Parent!).Size.Y / 2;
        rect.AnchoredPosition = rect.AnchoredPosition with { Y = MathF.Max(rect.AnchoredPosition.Y, lowestTop) };
    }

    private static void OnTop(SceneObject o, Canvas below, int by)
    {
        var canvas = o.GetOrAddComponent<Canvas>();
        (canvas.OverrideSorting, canvas.SortingLayer, canvas.SortingOrder) = (true, below.SortingLayer, below.SortingOrder + by);
    }

    private void FillList(SceneObject made)
    {
        var model = made.GetComponentInChildren<Toggle>(includeInactive: true);
        if (model == null) { Log.Error($"The list of dropdown '{Name}' has no toggle for its options."); return; }
        for (int i = 0; i < options.Count; i++)
        {
            var row = i == 0 ? model!.SceneObject : model!.SceneObject.Copy(model.Transform.Parent!.SceneObject);
            row.Name = "option " + i;
            if (row.GetComponentInChildren<Text>(includeInactive: true) is { } text) text.Content = options[i].Text;
        }
        var toggles = made.GetComponentsInChildren<Toggle>(includeInactive: true);
        for (int i = 0; i < toggles.Length; i++)
        {
            int chosen = i;
            toggles[i].SetSilently(i == value);
            toggles[i].SceneObject.SetActive(true);
            toggles[i].OnValueChanged.Add(_ => { Value = chosen; Close(); });
        }
    }

    private void ShowValue()
    {
        if (caption != null) caption!.Content = value < options.Count ? options[value].Text : "";
    }

    private protected override void OnRunning(bool now)
    {
        base.OnRunning(now);
        if (now) ShowValue();
    }
}
