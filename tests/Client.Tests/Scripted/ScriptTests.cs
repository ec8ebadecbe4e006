/*
 * Checks the scripted content of the game and the code that runs it. The first tests load the
 * files that ScriptFiles lists and look up the names found in them, without starting anything. The
 * later ones parse short scripts from text, run trigger packs through Start or make a timeline or
 * scenario manager directly, and mostly let time pass with Rig. A ParameterAction in a script
 * leaves a value under a key, and GetTriggerData reads it back to tell how far the pack has come.
 */
using System.Text.Json;
using Client.Tests.Battle;
using Host;
using Qel.GameTrigger;
using Qel.GameTrigger.Battle;
using Qel.GameTrigger.Tutorial;
using Qel.Shared;
using QelTimeline;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace Client.Tests.Scripted;

public class ScriptTests : BattleWorld
{
    private const int Golem = 2016;

    [Fact]
    public void Every_file_can_be_read_and_names_only_what_exists()
    {
        foreach (string path in ScriptFiles.In("gametrigger"))
        {
            // The pack is only built to get at its actions; it is neither added to the manager nor
            // started.
            foreach (var action in new GameTriggerPack(path, ScriptFiles.Load<List<List<GameTrigger>>>(path)!).Actions)
            {
                if (action is EventSceneAction scene) Assert.NotNull(TimelineAsset.Load(scene.sceneName));
                if (action is TimeLineAction timeline) Assert.NotNull(TimelineAsset.Load(timeline.key_));
                if (action is VideoPlayAction video) Assert.NotNull(Film.Load(video.videoName));
                // A name with a brace in it is not looked up as it stands.
                if (action is DialogueAction { dialgoueName: var name } && !name.Contains('{')) Assert.NotNull(DialogueManager.OpenDialogue(name));
            }
        }
        var speeches = ScriptFiles.In("dialogue").SelectMany(static path => ScriptFiles.Load<Dictionary<string, DialoguePack>>(path)!.Values)
            .SelectMany(static pack => pack.Steps()).OfType<ShowDialogueUIAction>();
        Assert.All(speeches, static speech => Assert.NotEmpty(StringTable.GetData(eZorStringType.Mission, speech.dialogueStringID_)));
        Assert.All(PubTable.table_.Values, static mission => Assert.NotNull(DialogueManager.OpenDialogue($"quest/{mission.Index}")));
        // ConnectTrigger has no folder, while the listed paths do, so the prefix must match them
        // exactly.
        Assert.All(TutorialAdminTable.table_.Values, static row => Assert.Contains("gametrigger/intro/" + row.ConnectTrigger, ScriptFiles.In("gametrigger")));
        // Make takes the bare name, so the folder is cut off the listed path.
        Assert.All(ScriptFiles.In("timeline"), static path => Assert.NotNull(QelTimeLine.Make(Path.GetFileName(path), null)));
        Assert.All(ScriptFiles.In("video"), static path => Assert.NotEmpty(ScriptFiles.Load<Film>(path)!.shots));
        Assert.Empty(Errors);
    }

    [Fact]
    public void No_lesson_lights_the_lobby_but_on_its_way_from_the_town()
    {
        // A chain that has a HoleAction for a window other than battle_mainUI, in whichever of its
        // triggers, must have a LessonTrigger as its first. The row's ConnectTrigger is the
        // message, so that a failure tells which script is wrong.
        foreach (var row in TutorialAdminTable.table_.Values)
        foreach (var chain in ScriptFiles.Load<List<List<GameTrigger>>>("gametrigger/intro/" + row.ConnectTrigger)!)
            if (chain.Exists(static trigger => trigger.actionList.Exists(static action => action is HoleAction { uiName: not eUIType.battle_mainUI })))
                Assert.True(chain[0] is LessonTrigger, row.ConnectTrigger);
    }

    /// <summary>
    /// The three cases are a class that is no action, a condition standing where an action belongs,
    /// and a misspelt property. Assert.Throws wants exactly JsonException, so another kind of
    /// exception fails the test as well.
    /// </summary>
    [Theory]
    [InlineData("""[[{ "do": [{ "is": "SceneObject" }] }]]""")]
    [InlineData("""[[{ "do": [{ "is": "RoundCondition" }] }]]""")]
    [InlineData("""[[{ "do": [{ "is": "LogAction", "lgo": "x" }] }]]""")]
    public void A_file_cannot_name_other_classes_or_values(string text) => Assert.Throws<JsonException>(() => ScriptFiles.Parse<List<List<GameTrigger>>>(text));

    [Fact]
    public void A_trigger_hands_over_after_its_slowest_action_and_a_removed_pack_goes_no_further()
    {
        // The outer list holds chains that run side by side, the inner ones triggers that follow
        // each other. The second chain sets "a" after its longer delay of 1. The first chain's
        // plain trigger finds its condition unmet at the start and does not look again, while the
        // LoopTrigger does, and then removes the pack.
        var pack = Start("""
            [[{ "if": [{ "is": "ParameterCondition", "key": "a", "value": 1 }], "do": [{ "is": "ParameterAction", "key": "plain", "value": 1 }] }],
             [{ "do": [{ "is": "TimeDelayAction", "time": 1 }, { "is": "TimeDelayAction", "time": 0.2 }] },
              { "do": [{ "is": "ParameterAction", "key": "a", "value": 1 }] }],
             [{ "is": "LoopTrigger", "if": [{ "is": "ParameterCondition", "key": "a", "value": 1 }],
                "do": [{ "is": "TimeDelayAction", "time": 0.1 }, { "is": "GameTriggerRemoveAction" }] },
              { "do": [{ "is": "ParameterAction", "key": "after", "value": 1 }] }]]
            """);
        // 0.8 is past the delay of 0.2 but short of that of 1, so "a" would already be set if the
        // faster action were enough.
        Rig.Play(0.8f);
        Assert.Null(pack.GetTriggerData("a"));
        Rig.Play(1);
        // The removed pack can still be read: "a" was set, "plain" missed its condition, and
        // "after" lay behind the removal.
        Assert.Equal([1, null, null], [pack.GetTriggerData("a"), pack.GetTriggerData("plain"), pack.GetTriggerData("after")]);
        Assert.Empty(GameTriggerManager.Instance.LoadedPackList);
    }

    /// <summary>
    /// The actions of a case share one trigger, so they run together while the battle is paused.
    /// The case with "nowhere" and "story/none" names things that cannot be found, and its video
    /// has no name at all; these too must end without an error.
    /// </summary>
    [Theory]
    [InlineData("""{ "is": "UnitMoveAction", "tag": "HeroAll", "pos": [500, 0, 0], "formation": true, "angle": 90 }""")]
    [InlineData("""{ "is": "UnitKnockBackAction", "tag": "MonsterAll" }, { "is": "UnitAnimationAction", "tag": "Hero1", "ani": "win", "playCount": 2 }""")]
    [InlineData("""{ "is": "UnitShowAction", "tag": "Hero2" }, { "is": "UnitShowAction", "tag": "Hero2", "show": true, "effect": "FadeInOut" }""")]
    [InlineData("""{ "is": "UnitTypeChangeAction", "tag": "MonsterAll", "natural": true }, { "is": "UnitTypeChangeAction", "tag": "MonsterAll" }""")]
    [InlineData("""{ "is": "CameraCustomViewType", "eulerAngles": [30, 80, 0], "position": [70, 0, 0], "zoom": -9, "time": 1 }, { "is": "ScreenEffectAction" }""")]
    [InlineData("""{ "is": "EventSceneAction", "sceneName": "nowhere" }, { "is": "DialogueAction", "dialgoueName": "story/none" }, { "is": "VideoPlayAction" }""")]
    [InlineData("""{ "is": "TimeLineAction", "key_": "entrance" }, { "is": "TimeLineAction", "key_": "entrance", "isResume_": true }""")]
    public void What_a_pause_plays_ends_and_the_battle_is_won_afterwards(string actions)
    {
        Rig.SetParty(BattleRig.StartingParty, level: 20);
        Rig.Spar([Golem]);
        // In a raw string with two dollar signs only doubled braces insert a value, so the single
        // ones stay JSON. "over" is set by the last trigger, which is reached only when the pause,
        // the actions of the case and the resumption have all ended.
        var pack = Start($$"""
            [[{ "do": [{ "is": "GamePauseAction", "pause_": true }] }, { "do": [{{actions}}] },
              { "do": [{ "is": "GamePauseAction" }] }, { "do": [{ "is": "ParameterAction", "key": "over", "value": 1 }] }]]
            """);
        // The limit keeps an action that never ends from hanging the test.
        Rig.Until(() => pack.GetTriggerData("over") != null, 30);
        // Neither the pause nor the actions may leave a hero unable to attack.
        Assert.All(Rig.Heroes, static hero => Assert.True(hero.BattleActor.Machine.Tag.IsOn((int)ActorTag.EnableAttack)));
        Assert.True(Camera.Main != null && Rig.Finish());
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_timeline_goes_by_the_games_speed_rests_in_a_pause_and_finishes_once()
    {
        int finished = 0;
        var timeline = QelTimeLine.Make("entrance", null)!;
        // At double speed the 0.5 and 0.7 played outside the pause count as 2.4 of the timeline,
        // and the 3 within it as nothing. The end must therefore lie between 1 and 2.4.
        QelTime.instance!.SetGlobalTimeScale(2);
        timeline.PlayTimeLine(() => finished++);
        Rig.Play(0.5f);
        timeline.PauseTimeline();
        Rig.Play(3);
        timeline.ResumeTimeline();
        Assert.Equal(0, finished);
        Rig.Play(0.7f);
        Assert.Equal(1, finished);
        // Ending it by hand after it has ended must not call the caller a second time.
        timeline.OnFinishTimeline();
        Assert.Equal(1, finished);
    }

    [Fact]
    public void Scenarios_are_played_once_each_and_children_after_their_parent()
    {
        // Root 9 is not in the list and is passed over. Scenario 1 waits for DungeonIndex 5, so
        // the first call below finds nothing. Once that is set, 1 has no dialogue of its own but
        // opens its children: 2 gives "a", then 4, the child of 2, gives "c". Scenario 3 stays
        // shut because ChapterIn is never set, so the third call gives null.
        var scenarios = new ScenarioManager(ScriptFiles.Parse<ScenarioPack>("""
            { "rootScenario_": [9, 1], "scenarioList_": [
              { "id_": 1, "conditionList_": [{ "key": "DungeonIndex", "value": 5 }], "childs": [2, 3] },
              { "id_": 2, "dialogueName_": "a", "childs": [4] },
              { "id_": 3, "dialogueName_": "b", "conditionList_": [{ "key": "ChapterIn", "value": 1 }] },
              { "id_": 4, "dialogueName_": "c" } ] }
            """));
        Assert.Null(scenarios.StartScenarioEvent(null));
        scenarios.AddProperty(ScenarioPropertyKey.DungeonIndex, 5);
        int ended = 0;
        // ToList makes the three calls at once, before ended is read. The count of 3 shows that
        // the callback also comes when there is nothing left to play.
        Assert.Equal(["a", "c", null], Enumerable.Range(0, 3).Select(_ => scenarios.StartScenarioEvent(() => ended++)).ToList());
        Assert.Equal(3, ended);
    }

    /// <summary>
    /// Adds the pack to the manager before starting it, so that the script can remove it from there
    /// again. A mistake in the text throws while it is parsed, before anything is added.
    /// </summary>
    private static GameTriggerPack Start(string text)
    {
        var pack = new GameTriggerPack("test", ScriptFiles.Parse<List<List<GameTrigger>>>(text));
        GameTriggerManager.Instance.Add(pack);
        pack.Start();
        return pack;
    }
}
