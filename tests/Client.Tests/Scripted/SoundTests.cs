using Client.Tests.Battle;
using Host;
using Host.Desktop;
using QelNotify.Battle;

namespace Client.Tests.Scripted;

public class SoundTests : BattleWorld
{
    private const int Rate = 16000;

    public SoundTests() => ArtSource.Register();

    private static IEnumerable<Host.SoundVoice> Heard => Sounds.Playing.Where(static voice => voice.Playing);

    /// <summary>With MIX_FILE set, the samples are written there: 16 bits, one channel.</summary>
    [Fact]
    public void A_minute_of_town_and_battle_has_all_kinds_of_sound_and_neither_clips_nor_falls_silent()
    {
        List<float> mix = [];
        HashSet<string> kinds = [];
        BGMClipPlayer.Play("bgm_lobby");
        Record(10);
        Rig.Enter();
        Rig.CastAllSkills();
        Record(50);

        Assert.Superset(new HashSet<string> { "bgm", "effect", "voice", "ambience" }, kinds);
        Assert.InRange(mix.Max(MathF.Abs), 0.3f, 1);
        Assert.All(mix.Chunk(2 * Rate).SkipLast(1), static part => Assert.InRange(MathF.Sqrt(part.Average(static sample => sample * sample)), 0.01f, 0.25f));
        if (Environment.GetEnvironmentVariable("MIX_FILE") is { } file) File.WriteAllBytes(file, [.. mix.SelectMany(static sample => BitConverter.GetBytes((short)(sample * short.MaxValue)))]);

        void Record(float seconds)
        {
            for (float passed = 0; passed < seconds; passed += BattleRig.Frame, Rig.Step())
            {
                float[] frame = new float[(int)(Rate * BattleRig.Frame)];
                foreach (var voice in Heard)
                {
                    kinds.Add(voice.Clip.Name.Split('/')[1]);
                    var data = ArtSource.Samples(voice.Clip.Name).GetAwaiter().GetResult();
                    for (int i = 0; i < frame.Length; i++)
                        frame[i] += data.Samples.ElementAtOrDefault((int)((voice.Time + i * voice.Pitch / Rate) * data.Rate) * data.Channels) * voice.Loudness / short.MaxValue;
                }
                mix.AddRange(frame);
            }
        }
    }

    [Fact]
    public void Linked_music_goes_from_its_introduction_into_its_loop_and_only_the_lobbys_resumes()
    {
        BGMClipPlayer.Play("bgm_lobby");
        Rig.Play(3);
        BGMClipPlayer.Play("bgm_battle", linked: true);
        Rig.Play(1.5f);
        Assert.EndsWith("bgm_battle_intro", Assert.Single(Heard).Clip.Name);
        Rig.Play(3);
        Assert.True(Assert.Single(Heard) is { Loop: true, Clip.Name: "sound/bgm/bgm_battle_loop" });
        BGMClipPlayer.Play("bgm_lobby");
        Assert.InRange(Heard.Last().Time, 2.9f, 3.1f);
    }

    [Fact]
    public void Each_option_changes_only_its_own_kind()
    {
        BGMClipPlayer.Play("bgm_lobby");
        Rig.Play(2);
        QelUISoundPlayer.LoadAndPlaySound(eUISound.UIOpen_Reward);
        QelDialogueSound.PlayEmotionVoice(101, eDialogueImageType.happy);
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
        QelDialogueSound.PlayVoice("x,1;50009003,50009010:2", isStop: true);
        Assert.Contains("201_surprise", Assert.Single(Heard).Clip.Name);
        Rig.Play(1.5f);
        Assert.Empty(Heard);
        Rig.Play(1.2f);
        Assert.Contains("101_normal", Assert.Single(Heard).Clip.Name);

        bool ended = false;
        Assert.Null(CantorHelper.PlaySound("xyzzy", callback: () => ended = true));
        Assert.True(ended);
    }
}
