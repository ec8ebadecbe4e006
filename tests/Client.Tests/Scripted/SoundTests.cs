/*
 * Checks what the game plays, how loud it is and when one sound follows another. The constructor
 * registers ArtSource, then the tests start sounds through the game's own players and let time
 * pass with Rig. They look at the voices through Heard, resolve paths with Sounds.Source, or have
 * a MixRecorder write down a whole fight.
 */
using Client.Tests.Battle;
using DesignConfig;
using Host;
using Host.Desktop;
using Qel;
using Qel.Tables;
using QelNotify.Battle;

namespace Client.Tests.Scripted;

public class SoundTests : BattleWorld
{
    public SoundTests() => ArtSource.Register();

    /// <summary>
    /// The query runs anew at each use, so it shows the voices of that moment.
    /// </summary>
    private static IEnumerable<Host.SoundVoice> Heard => Sounds.Playing.Where(static voice => voice.Playing);

    [Fact]
    public void A_fight_has_effects_as_loud_as_its_music_and_voices_above_both()
    {
        var recorder = new MixRecorder();
        Rig.Enter();
        Rig.CastAllSkills();
        // Each step is followed by Hear with the same frame length, so the recording keeps pace
        // with the fight for its 60 seconds.
        for (float passed = 0; passed < 60; passed += BattleRig.Frame)
        {
            Rig.Step();
            recorder.Hear(BattleRig.Frame);
        }
        var mix = recorder.Measure();
        Assert.InRange(mix.Integrated, -26, -20);
        Assert.InRange(mix.Peak, -20, -1);
        // Differences of loudness: effects may lie up to 4 below or above the music, but voices
        // must lie above it. If no voice spoke loudly enough AboveMusic gives NaN, which sorts
        // below 1 and so fails too.
        Assert.InRange(recorder.Measure(QelDialogueSound.GameFxSoundBus).Integrated - recorder.Measure("Music").Integrated, -4, 4);
        Assert.InRange(recorder.AboveMusic(QelDialogueSound.SkillVoiceBus), 1, 8);
    }

    /// <summary>Whatever units, skills, places and windows play.</summary>
    [Fact]
    public void No_sound_that_the_game_asks_for_is_silent()
    {
        // Gathers the paths from all sources first, each once; a null among them is passed over in
        // the last check.
        HashSet<string?> paths = [.. uMiniGame.SoundList];
        foreach (var result in SkillResultTable.table_.Values) paths.Add(SoundInfo.MakeSoundPath(SoundType.InGame, result.Sound));
        foreach (var voice in SoundVoice.table_.Values) paths.Add(SoundInfo.MakeSoundPath(SoundType.OutGame_Voice, voice.VoiceFilepath));
        foreach (var ground in Enum.GetValues<QelEnvironmentSound.FootStep>())
            paths.Add(SoundInfo.MakeSoundPath(SoundType.InGame_Common, QelEnvironmentSound.GetFootStepName(ground)));
        foreach (var sound in Enum.GetValues<eUISound>().Where(static sound => sound != eUISound.None))
            paths.Add(SoundInfo.MakeSoundPath(SoundType.UI, QelUISoundPlayer.UISounds[sound]));
        // Reflection finds the public fields, so a sound added to AudioConfig is checked without a
        // change here.
        foreach (var field in typeof(AudioConfig).GetFields())
        {
            if (field.GetValue(AudioConfig.Config) is SoundInfo named) paths.Add(named.GetSoundPath());
        }
        foreach (var skin in UnitSkinTable.table_.Values)
        {
            // The preloader notes the sounds of each skin in SoundAssetDic, which is why that is
            // read only after this loop. A model that does not load as a SceneObject adds no
            // clips.
            BattlePreloader.PreLoadSkillVoice(skin);
            if (QelResources.At("sounds").LoadAsset(ResourcesManager.GetCharacterResourcePath(skin.Model))?.obj is SceneObject body)
                BattlePreloader.PreLoadAniClip(body.GetComponentInChildren<AnimationClipEventManager>(includeInactive: true));
        }
        foreach (var (name, type) in BattlePreloader.SoundAssetDic) paths.Add(SoundInfo.MakeSoundPath(type, name));

        // Makes sure that paths were really gathered, as the next check would also pass on an
        // empty set.
        Assert.Contains("sound/effect/swing", paths);
        Assert.DoesNotContain(paths, static path => path is not null && Sounds.Source!(path) is null);
    }

    /// <summary>
    /// Dungeons may share music, so each name is tested once. A clip that is missing gives null,
    /// and reading its length then fails the test.
    /// </summary>
    [Fact]
    public void Every_battle_has_music_with_an_introduction_that_lasts_before_it_repeats() =>
        Assert.All(DungeonTable.table_.Values.Select(static dungeon => dungeon.DungeonBgm).Distinct(), static name =>
        {
            Assert.InRange(Sounds.Source!($"sound/bgm/{name}_intro")!.Length, 2, 10);
            Assert.InRange(Sounds.Source!($"sound/bgm/{name}_loop")!.Length, 90, 600);
        });

    [Fact]
    public void Linked_music_goes_from_its_introduction_into_its_loop_and_only_the_lobbys_resumes()
    {
        BGMClipPlayer.Play("bgm_lobby");
        Rig.Play(3);
        // After 1.5 the introduction still plays; after 7.5 the loop has taken over. Assert.Single
        // also shows that neither the lobby's music nor the introduction sounds on beside it.
        BGMClipPlayer.Play("bgm_battle", linked: true);
        Rig.Play(1.5f);
        Assert.EndsWith("bgm_battle_intro", Assert.Single(Heard).Clip.Name);
        Rig.Play(6);
        Assert.True(Assert.Single(Heard) is { Loop: true, Clip.Name: "sound/bgm/bgm_battle_loop" });
        BGMClipPlayer.Play("bgm_lobby");
        // The lobby's music had played for 3 when it was replaced; begun anew it would stand at 0.
        Assert.InRange(Heard.Last().Time, 2.9f, 3.1f);
    }

    [Fact]
    public void Each_option_changes_only_its_own_kind()
    {
        BGMClipPlayer.Play("bgm_lobby");
        Rig.Play(2);
        QelUISoundPlayer.LoadAndPlaySound(eUISound.UIOpen_Reward);
        QelDialogueSound.PlayEmotionVoice(101, eDialogueImageType.happy);
        // Each round mutes one kind and sets the others back to 5. The expected list follows the
        // order in which the sounds were started: in the round for 1 it is false, true, false. As
        // the lengths must match too, all three sounds have to be playing still.
        for (int silent = 0; silent < 3; silent++)
        {
            var volumes = SoundVolunme.TempInstance;
            (volumes.bgm_volmue, volumes.effect_volmue, volumes.voice_volmue) = (silent == 0 ? 0 : 5, silent == 1 ? 0 : 5, silent == 2 ? 0 : 5);
            volumes.BroadCast();
            Assert.Equal([silent == 0, silent == 1, silent == 2], Heard.Select(static voice => voice.Loudness == 0));
        }
    }

    [Fact]
    public void A_list_of_voices_passes_over_what_is_no_voice_and_waits_where_it_is_told_to()
    {
        // Commas and semicolons both part the entries. "x" is no number and 1 is no voice, so
        // 50009003 is heard at once; ":2" makes 50009010 wait, which leaves silence at 1.5 and the
        // second voice at 2.7.
        QelDialogueSound.PlayVoice("x,1;50009003,50009010:2", isStop: true);
        Assert.Contains("201_surprise", Assert.Single(Heard).Clip.Name);
        Rig.Play(1.5f);
        Assert.Empty(Heard);
        Rig.Play(1.2f);
        Assert.Contains("101_normal", Assert.Single(Heard).Clip.Name);

        bool ended = false;
        // A name without a sound gives no voice but still calls back at once, so that whoever
        // waits for the end goes on.
        Assert.Null(CantorHelper.PlaySound("xyzzy", callback: () => ended = true));
        Assert.True(ended);
    }
}
