/*
 * Shows and hides a panel by switching its window object, and gives subclasses a default title and
 * way back to override.
 */
using Host;
using Qel.Shared;

/// <summary>Base of small panels that are shown and hidden as a whole.</summary>
public class uBattleEntry_Base : QelScenelet
{
    [Set] public SceneObject? window_;

    public bool IsOn { get; set; }

    public virtual void Show() => Turn(true);

    public virtual void Hide() => Turn(false);

    public virtual void Clear() { }

    public virtual string GetContentsName() =>
        Qel.Logics.Dungeon.instance.BattleDungeonType == DungeonType.EditorMode
            ? uBattleEntry_Knightage.TitleText.zorLevelString()
            : Texts.Party.zorSystemString();

    public virtual void OnBack() => Qel.Scene.SceneManager.instance!.ChangePriviousView(null);

    private void Turn(bool on)
    {
        // IsOn is set within the call's argument, so without a window it keeps its value.
        if (window_ != null) window_.SetActive(IsOn = on);
    }
}
