using Qel.Scene;
using Qel.Shared;
using Server;
using Server.Features;
using Logics = Qel.Logics;

namespace Journeys.Features;

internal sealed class Parties : JourneyFeature
{
    private const int VeteransSpirits = 4;

    /// <summary>"spirit UNIT", "sealed UNIT"; "companion 1" puts the first spirit into the first preset, "member UNIT" that hero in place of its first.</summary>
    protected override Dictionary<string, Action<Player, int[]>> Gifts => new()
    {
        ["spirit"] = static (player, n) => player.Grant([Prize.Unit(n[0])], Reason.None),
        ["companion"] = static (player, _) => player.Preset(0).SpiritId = player.Spirits[0].SpiritId,
        ["member"] = static (player, n) =>
        {
            var slots = player.Preset(0).Heroes!;
            foreach (int _ in n) slots[slots.FindIndex(static id => id > 0)] = 0;
            foreach (int unit in n) PartyRules.Place(slots, player.Heroes.Last(hero => hero.Unit == unit).HeroId, UnitTable.GetData(unit).eBattleType);
        },
        ["sealed"] = static (player, n) => player.Grant([Prize.Unit(n[0], seal: true)], Reason.None),
    };

    public override void Equip(Player veteran) =>
        veteran.Grant(UnitTable.table_.Values.Where(static row => row.eType == UnitType.Spirit).Take(VeteransSpirits).Select(static row => Prize.Unit(row.Index)), Reason.None);

    /// <summary>"lines 0" names the units of the first preset from the front to the back: 101/201,401/301,501.</summary>
    public override void List(Belongings owned)
    {
        var parties = Logics.Party.instance;
        owned.Note("presets", parties.PartyCount);
        owned.Note("leader team", parties.GetPartyIndex(DungeonType.Friendly));
        if (SceneManager.instance is { currentScene: { } scene } && Logics.Friendly.IsPreparing(scene.currentView)) owned.Unsaved.Add("leader team");
        foreach (var (preset, party) in parties.GetParties(DungeonType.Normal).Index())
        {
            owned[$"party {preset}"] = string.Join(',', party.HeroPartyList());
            owned[$"lines {preset}"] = string.Join('/', PartyRules.Lines.Select(line => string.Join(',', party.HeroesOn(line).Select(static hero => hero.HeroUnit))));
            owned.Note($"spirit of {preset}", Logics.Spirit.instance.GetSpirit(party.Spirit)?.SpiritUnit ?? 0);
            owned.Note($"mastery of {preset}", party.MasteryPreset);
            if (party.IsModified && UIManager.GetUI(eUIType.lobby_BattleEntry_Formation) is { IsOpen: true })
                owned.Unsaved.UnionWith([$"party {preset}", $"lines {preset}", $"spirit of {preset}"]);
        }
    }
}
