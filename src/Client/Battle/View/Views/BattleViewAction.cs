using Qel.View;

/// <summary>Base of the views that hold a battle.</summary>
public abstract class BattleViewAction(ViewSystem viewSystem, eMainViewType viewType) : PendingView(viewSystem, viewType);
