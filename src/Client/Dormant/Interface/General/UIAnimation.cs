using Host;

/// <summary>A clip and what happens with it.</summary>
public class UIAniEvt
{
    [Set] public string clip = "";
    [Set] public UIEvent callback = new();
}

/// <summary>Holds an animation of a window.</summary>
public class UIAnimation : QelScenelet
{
    [Set] public UIAniEvt uiAniEvt = new();
    [Set] public Animator? ani;
}
