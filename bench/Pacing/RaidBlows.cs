/*
 * Plays each given dungeon twice, first steering the party out of marked ground and then standing
 * still, and prints a line for each run. World raids go to World, which plays for a limited time
 * and reports damage; the others go to Fight, which fills a room with grown parties and reports
 * the blows they take. Both advance frame by frame and call Steer before the step, so that the
 * step already sees the new direction. Steer remembers between frames, in a static field, whether
 * the party is walking.
 */
using System.Numerics;
using BattleSystem;
using Client.Tests.Battle;
using global::Host;
using Qel.Shared;
using Qel.Tables;
using Server.Fights;

namespace Qel.Bench.Pacing;

/// <summary>Raids of parties that have the advised power: one that leaves marked ground, as a player steers it, and one that never moves.</summary>
internal static class RaidBlows
{
    private const float Margin = 0.4f, Farthest = 12, Noticed = 0.04f, Longest = 300, WorldRaidTime = 185, Apart = 0.5f;
    private const int Ways = 16;

    public static void Measure(BattleRig rig, Func<int, List<Hero>> grow, string[] dungeons)
    {
        string patches = Path.Combine(Folders.Content, "..", "patch");
        var referees = new Referee.Referees(Folders.Content, patches, Console.WriteLine);
        Console.WriteLine("dungeon  party  ends     seconds  lowest  fallen  blows as shares of a life");
        // Parsed lazily: a word that is no number throws only at its turn, after the dungeons
        // before it have been reported.
        foreach (int dungeon in dungeons.Select(static text => int.Parse(text, null)))
            foreach (bool moves in (bool[])[true, false])
            {
                if (DungeonTable.GetData(dungeon).eDungeonType == DungeonType.WorldRaid) World(rig, grow, dungeon, moves);
                else Fight(rig, referees, grow, dungeon, moves);
            }
    }

    private static void Fight(BattleRig rig, Referee.Referees referees, Func<int, List<Hero>> grow, int dungeon, bool moves)
    {
        var stage = DungeonTable.GetData(dungeon);
        int power = (int)stage.PowerShare(RaidRules.IsSolo(dungeon) ? stage.BattlePowerGap02 : (short)100);
        using var room = new RoomRig(rig, referees);
        int members = RaidRules.IsSolo(dungeon) ? 1 : MultiPlayConst.RaidMemberCount;
        // Runs on through the parties, so that no two heroes in the room share a battle index; the
        // first gets 1.
        byte next = 0;
        List<MultiplayMember> parties = [.. Enumerable.Range(0, members).Select(place =>
        {
            var heroes = grow(power);
            var member = room.Member(place, BattleRig.StartingParty);
            // The first place is the rig's own party. In the others the grown heroes take over the
            // ids the member already has, paired by order.
            if (place == 0) rig.SetParty([.. heroes]);
            else foreach (var (known, hero) in member.PlayerProfile!.HeroProfiles!.Zip(heroes)) hero.HeroId = known.HeroId;
            member.PlayerProfile!.HeroProfiles = heroes.ToProfile();
            foreach (var hero in member.PlayerProfile.HeroProfiles) hero.BattleHeroIdx = ++next;
            return member;
        })];
        room.Begin(new(1, dungeon, parties));
        rig.CastAllSkills();
        var health = rig.Heroes.ToDictionary(static hero => hero, static hero => hero.HP);
        List<float> blows = [], moments = [];
        float seconds = 0, lowest = 1;
        for (; room.Fight.Outcome is null && seconds < Longest; seconds += BattleRig.Frame)
        {
            if (moves) Steer(rig);
            room.Step();
            foreach (var hero in rig.Heroes)
            {
                // Compares with the frame before, so hits within one frame count as one blow, and
                // healing gives a negative share that is ignored. Of 1000 HP, a loss of 50 is 0.05
                // and counts; a loss of 30 does not.
                float lost = (health[hero] - hero.HP) / (float)hero.MaxHP;
                if (lost > Noticed) blows.Add(lost);
                // Groups blows that fall close together: with blows at 10.0, 10.3 and 10.6 s, only
                // the first and the last open a new moment.
                if (lost > Noticed && (moments.Count == 0 || seconds > moments[^1] + Apart)) moments.Add(seconds);
                health[hero] = hero.HP;
            }
            lowest = MathF.Min(lowest, rig.Heroes.Sum(static hero => hero.HP / (float)hero.MaxHP) / rig.Heroes.Length);
        }
        blows.Sort();
        int fallen = rig.Heroes.Count(static hero => hero.HP <= 0);
        // After sorting, these are the smallest, the middle and the largest blow.
        string how = blows.Count == 0 ? "none" : $"{blows.Count}: {blows[0]:P0} {blows[blows.Count / 2]:P0} {blows[^1]:P0} at {moments.Count} times";
        string end = room.Fight.Outcome is not { } outcome ? "late" : outcome.WinsTeam == FightOutcome.TeamA ? "won" : "lost";
        Console.WriteLine($"{dungeon,7}  {(moves ? "moves" : "stays")}  {end,-7}  {seconds,7:F0}  {lowest,6:P0}  {fallen,2} of {rig.Heroes.Length,2}  {how}");
    }

    private static void World(BattleRig rig, Func<int, List<Hero>> grow, int dungeon, bool moves)
    {
        var hero = grow(DungeonTable.GetData(dungeon).StandardBattlePower)[0];
        int[] units = [.. Enumerable.Repeat(BattleRig.StartingParty, Objects.GroupParty.DeckCount).SelectMany(static deck => deck)];
        rig.EnterWorldRaid(dungeon, units, hero.Level, hero.Evolve);
        rig.Until(() => rig.Game.IsBattleProcessAction);
        rig.CastAllSkills();
        // The field outlives a run, so a walk left over from the run before must not count in this
        // one.
        isWalking = false;
        // Holds one entry for each fallen hero, in whole seconds; two who fall in the same frame
        // add the same second twice.
        var falls = new List<int>();
        float seconds = 0;
        for (; seconds < WorldRaidTime && !rig.Game.IsBattleResultAction; seconds += BattleRig.Frame)
        {
            if (moves) Steer(rig);
            rig.Step();
            while (falls.Count < rig.Heroes.Count(static hero => hero.HP <= 0)) falls.Add((int)seconds);
        }
        long damage = BattleObjectEventManager.instance!.GetUserStatisticDamage(Logics.User.MyId);
        Console.WriteLine($"{dungeon,7}  {(moves ? "moves" : "stays")}  {damage} damage; heroes fall after {string.Join(' ', falls)} s");
    }

    private static bool isWalking;

    private static void Steer(BattleRig rig)
    {
        var touches = QelTouchComponent.instance!;
        if (touches.onMoveDpad == null || CameraManager.instance is not { MainCamera: { } camera }) return;
        var marks = rig.Actors.OfType<BattleActorForSeq>().SelectMany(static boss => boss.SequenceParam.aiSequence!.SkillInfos)
            .SelectMany(static info => info.SkillRanges).Where(static range => range.SceneObject.ActiveSelf).ToList();
        var party = rig.Heroes.Where(static hero => hero.HP > 0 && hero.BattleActor.IsTeam(BattleActor.Team.Hero)).ToList();
        // No shift means where they stand now. The pad is released once, on the first frame
        // without danger, and not again while they stand.
        if (!IsHit(default))
        {
            if (isWalking) touches.onStopDpad!();
            isWalking = false;
            return;
        }
        isWalking = true;
        var ways = Enumerable.Range(0, Ways).Select(static i => new Vector3(MathF.Cos(i * MathF.Tau / Ways), 0, MathF.Sin(i * MathF.Tau / Ways)));
        // For each way, the fewest whole steps from 1 to 12 that bring the whole party clear, or
        // 13 if none do. On a tie the first way wins, so with no way out they walk along the x
        // axis.
        var way = ways.MinBy(way => Enumerable.Range(1, (int)Farthest).FirstOrDefault(far => !IsHit(way * far), (int)Farthest + 1));
        // The pad is relative to the camera. Its forward is flattened and made one long again, or
        // a camera that looks down would shorten the push.
        touches.onMoveDpad(new(Vector3.Dot(way, camera.Transform.Right), Vector3.Dot(way, (camera.Transform.Forward with { Y = 0 }).Normalized())));

        bool IsHit(Vector3 shift) => party.Exists(hero => marks.Exists(mark => mark.CheckCollision(hero.Transform.Position + shift, hero.Radius + Margin)));
    }
}
