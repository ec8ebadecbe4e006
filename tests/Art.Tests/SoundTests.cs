using Art.Sounds;

namespace Art.Tests;

public class SoundTests
{
    [Fact]
    public void Every_sound_is_heard_and_ends_quietly() =>
        Assert.All(Sounds.Sounds.Names.Append("ui_unknown_thing"), name =>
        {
            SoundData sound = Sounds.Sounds.Make(name);
            Assert.InRange(sound.Samples.Max(s => Math.Abs((int)s)), 5000, 30000);
            Assert.InRange(Math.Abs((int)sound.Samples[^1]), 0, 50);
        });

    [Fact]
    public void Music_loops_without_a_click() =>
        Assert.All(Music.Names.Append("bgm_cave_07"), name =>
        {
            SoundData piece = Music.Play(name);
            Assert.InRange(piece.Seconds, 20, 90);
            Assert.InRange(Math.Abs(piece.Samples[0] - piece.Samples[^2]), 0, 1500);
        });
}
