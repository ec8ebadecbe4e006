using BattleSystem;
using Client.Tests.Battle;
using Qel.Shared;
using Server.Features;
using SkillSystem;

namespace Qel.Bench.Pacing;

/// <summary>Enters a stage at the server, fights it with the real battle code at normal speed with automatic skills, and reports the end.</summary>
internal sealed class Fighter(Seat seat, BattleRig rig, int seed)
{
    /// <summary>Choosing the stage, loading it and looking at its result.</summary>
    private const int SecondsAround = 20;

    private sealed record Outcome(bool Won, GameEndReq Report, double Seconds);

    /// <summary>A stage that was won without a loss isn't fought again, since the party only grows: it takes as long as it did then.</summary>
    private readonly Dictionary<int, Outcome> mastered = [];

    public int Battles { get; private set; }

    /// <summary>Whether it was won; null when the server doesn't let him in.</summary>
    public bool? Play(DungeonTable stage)
    {
        var start = new GameStartReq { DungeonId = stage.Index, PartyType = PartyRules.TypeOf(stage.eDungeonType) };
        if (seat.Try<GameStartResp>(start, 0) is not { } game) return null;
        Battles++;
        var outcome = mastered.GetValueOrDefault(stage.Index) ?? Fight(stage);
        if (outcome is { Won: true, Report.Stars: DungeonRules.MostStars }) mastered[stage.Index] = outcome;
        seat.Spend(outcome.Seconds);
        outcome.Report.GameToken = game.GameToken;
        seat.Ask<GameEndResp>(outcome.Report, SecondsAround);
        return outcome.Won;
    }

    /// <summary>Whether his small skills alone would do; nothing comes of it.</summary>
    public bool WinsWithoutUltimates(int stage) => Fight(DungeonTable.GetData(stage), SkillAutoLevel.Semi).Won;

    private Outcome Fight(DungeonTable stage, SkillAutoLevel skills = SkillAutoLevel.Full)
    {
        var (party, before) = (seat.Me.Preset(0).Heroes!, Logics.Hero.instance.HeroList);
        // The rig gives a hero an id of its own, which the seat forgets with its next request.
        List<long> slots = [.. party.ConvertAll(seat.Me.Hero).Select(hero => hero is null ? 0 : rig.NewHero(hero).HeroId)];
        Logics.Party.instance.SetPartyList([new HeroParty { Type = PartyType.Common, Heroes = slots }]);
        rig.Enter(stage.Index, seed * 10_000 + Battles);
        foreach (var hero in before) Logics.Hero.instance.DeleteHero(hero.HeroId);

        int began = rig.Frames;
        rig.Until(() => rig.Game.IsBattleProcessAction);
        QelNotify.Battle.SetAutoSkill.OnSetAutoSkill(skills);
        bool won = rig.Finish();
        var report = uBattleEnd.MakeGameEndReq(won || stage.eDungeonType == DungeonType.Hero);
        if (stage.eDungeonType == DungeonType.Hero)
        {
            BattleObjectEventManager.instance!.GetHeroDungeonDamage(out int percent, out _);
            report.BossDamage = percent / 100f;
        }
        return new(won, report, (rig.Frames - began) * BattleRig.Frame);
    }
}
