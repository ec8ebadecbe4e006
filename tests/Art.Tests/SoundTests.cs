using System.Runtime.InteropServices;
using Art.Sounds;
using Client.Tests.Scripted;

namespace Art.Tests;

public class SoundTests
{
    private static readonly Dictionary<string, SoundData> effects = SoundEffects.Names.ToDictionary(static name => name, SoundEffects.Make);

    [Fact]
    public void Every_sound_is_heard_as_long_as_it_says_and_ends_quietly() =>
        Assert.All(effects, static effect =>
        {
            var (name, sound) = effect;
            Assert.Equal(SoundEffects.LengthOf(name)!.Value, sound.Seconds, 0.001f);
            Assert.InRange(sound.Samples.Max(s => Math.Abs((int)s)), 5000, 30000);
            Assert.InRange(Math.Abs((int)sound.Samples[^1]), 0, 50);
        });

    [Fact]
    public void No_two_sounds_are_alike() =>
        Assert.Distinct(effects.Values.Select(static sound => Convert.ToHexString(MemoryMarshal.AsBytes(sound.Samples.AsSpan()))));

    [Fact]
    public void Small_speakers_lose_little_of_a_blow() =>
        Assert.All(effects.Where(static effect => effect.Key.StartsWith("hit", StringComparison.Ordinal)), static effect =>
            Assert.InRange(Loudness.LostOnSmallSpeakers(effect.Value), 0, 6));

    [Fact]
    public void The_music_of_fights_has_soft_and_loud_stretches() =>
        Assert.InRange(Loudness.Of(Music.Play("battle"), Music.LengthOf("battle")).Range, 4, 12);

    [Fact]
    public void Every_piece_of_music_can_be_played() => Assert.All(Music.Names, name =>
    {
        var song = Music.Read(name);
        Assert.All(song.Notes, note => Assert.InRange(note.Start + note.Length, 0, song.Beats + 0.01f));
        Assert.InRange(Loudest(Music.Play(name, 20), 2), 2000, 32000);
        Assert.InRange(Music.LengthOf(name), 90, 600);
    });

    [Fact]
    public void Music_goes_from_its_introduction_into_its_loop_and_round_without_a_seam()
    {
        Performance piece = Music.Play("battle_intro");
        Skip(piece, Music.LengthOf("battle_intro"));
        Assert.InRange(Loudest(piece, 0.2f), 1000, 32000);
        Skip(piece, Music.LengthOf("battle_loop") - 0.3f);
        short[] seam = new short[(int)(0.4f * Music.Rate) * 2];
        piece.Play(seam);
        Assert.All(seam.Skip(2).Zip(seam), pair => Assert.InRange(Math.Abs(pair.First - pair.Second), 0, 16000));
        Assert.All(seam.Chunk(Music.Rate / 10), part => Assert.InRange(part.Max(s => Math.Abs((int)s)), 500, 32000));
    }

    [Fact]
    public void Held_chords_move_no_further_than_they_must()
    {
        int[] c = Chord.Named("C").Nearest([1, 3, 5], []);
        int[] a = Chord.Named("Am").Nearest([1, 3, 5], c), f = Chord.Named("F").Nearest([1, 3, 5], a);
        Assert.All([.. c.Zip(a), .. a.Zip(f)], voice => Assert.InRange(Math.Abs(voice.First - voice.Second), 0, 2));
    }

    [Fact]
    public void Ambience_never_falls_silent()
    {
        SoundData wind = Ambience.Make("meadow");
        Assert.All(wind.Samples.Chunk(wind.Rate), second => Assert.InRange(second.Max(s => Math.Abs((int)s)), 100, 32000));
    }

    private static void Skip(Performance piece, float seconds) => Loudest(piece, seconds);

    private static int Loudest(Performance piece, float seconds)
    {
        short[] played = new short[(int)(seconds * Music.Rate) * 2];
        piece.Play(played);
        return played.Max(s => Math.Abs((int)s));
    }
}
