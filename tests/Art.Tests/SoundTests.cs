using Art.Sounds;

namespace Art.Tests;

public class SoundTests
{
    [Fact]
    public void Every_sound_is_heard_and_ends_quietly() =>
        Assert.All(SoundEffects.Names.Append("ui_popup_thing"), name =>
        {
            SoundData sound = SoundEffects.Make(name);
            Assert.InRange(sound.Samples.Max(s => Math.Abs((int)s)), 5000, 30000);
            Assert.InRange(Math.Abs((int)sound.Samples[^1]), 0, 50);
        });

    [Fact]
    public void Every_piece_of_music_can_be_read() => Assert.All(Music.Names, name => Assert.InRange(Music.Read(name).Beats, 32, 200));

    [Fact]
    public void Music_loops_without_a_click()
    {
        SoundData piece = Music.Play("victory");
        Assert.InRange(Math.Abs(piece.Samples[0] - piece.Samples[^2]), 0, 1500);
    }
}
