using Host;

/// <summary>One page of the options. Its controls show the options and give them back when the window applies them.</summary>
public abstract class uGameOptionMenu : QelScenelet
{
    protected GameOption gameOption_ = null!;

    /// <summary>Once, when the page is made.</summary>
    public virtual void Init(GameOption gameOption)
    {
        gameOption_ = gameOption;
        Show();
    }

    public virtual void Show() => SceneObject.SetActive(true);
    public virtual void Hide() => SceneObject.SetActive(false);

    public abstract bool SetGameOption();

    /// <summary>Of several toggles only this one is on; none for a number that there isn't.</summary>
    protected static void Choose(List<Toggle> toggles, int index)
    {
        if (index >= 0 && index < toggles.Count) toggles[index].IsOn = true;
        else if (toggles[0].Group is { } group) group.TurnAllOff();
    }

    protected static void Choose(List<Toggle> pair, bool yes) => Choose(pair, yes.btoi());

    /// <summary>-1 when none is on.</summary>
    protected static int FindToggleIsOn(List<Toggle> toggles) => toggles.FindIndex(static t => t.IsOn);

    protected static bool IsYes(List<Toggle> pair) => FindToggleIsOn(pair).itob();
}
