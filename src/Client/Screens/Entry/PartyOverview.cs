using Host;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>Which preset will fight, its strength, and the way to change it. Its heroes are seen elsewhere.</summary>
public class PartyChoice : Component, ILook
{
    [Ui] protected uBattleEntry_PartySelector partySelector_;
    [Ui] protected uBattleEntry_PartyStatus partyStatus_;

    Box ILook.Look() => Around(null);

    /// <param name="heroes">Lie between the presets and the strength.</param>
    protected Box Around(Box? heroes) => Column(
        Widget(out partySelector_),
        heroes,
        Row(
                Widget(out partyStatus_).Grow(),
                Button(OnPartyFormation, "PartyOverview.OnPartyFormation").WithIcon("flag").Width(240).Height(48)
            )
            .Height(48));

    /// <param name="panel">What stands beside the party.</param>
    public virtual void Init(DungeonType dungeonType, SceneObject? panel = null)
    {
        partyStatus_.ShowPower(panel == null || panel.GetComponentInChildren<PowerCheck>() == null);
        partyStatus_.Init(dungeonType);
        // Last, since it tells the others which preset to show.
        partySelector_.Init(dungeonType);
    }

    /// <summary>The content begins with this preset the next time.</summary>
    public void KeepPreset() => Party.instance.SetContentsPartyIndexChange(partySelector_.DungeonType, partySelector_.PresetIndex);

    public void OnPartyFormation()
    {
        KeepPreset();
        ContentHelper.OnPartyFormation();
    }
}

/// <summary>A choice of parties that shows the heroes in their lines.</summary>
public class PartyOverview : PartyChoice, ILook
{
    [Ui] private uBattleEntry_FormationMiniGrid formationGrid_;

    Box ILook.Look() => Around(Widget(out formationGrid_));

    public override void Init(DungeonType dungeonType, SceneObject? panel = null)
    {
        formationGrid_.Init(dungeonType);
        base.Init(dungeonType, panel);
    }
}
