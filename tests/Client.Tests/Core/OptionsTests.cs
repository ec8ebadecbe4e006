using System.Security.Cryptography;
using Host;
using QelNotify.Battle;
using Quality = GameOption.eGameOptionQulity;

namespace Client.Tests.Core;

public class OptionsTests : ClientWorld
{
    private static string OptionsFile => GlobalVariable.optionPath_;

    /// <summary>The manager as it is after the clean-up at the start of the game.</summary>
    private static GameOptionManager Start()
    {
        var manager = new SceneObject("bootstrap").AddComponent<GameOptionManager>();
        manager.LoadOption();
        return manager;
    }

    [Fact]
    public void The_file_is_byte_for_byte_what_earlier_versions_wrote() =>
        Assert.Equal("7D6E6FD943947606E67AFD0D865459454F13AEEE1D0E163761DB6137D3FF915C", Convert.ToHexString(SHA256.HashData(RecordFile.Write(new GameOption()))));

    [Fact]
    public void The_first_start_writes_the_defaults_and_changes_outlast_the_run()
    {
        var options = Start().GameOption;
        Assert.Equal((Quality.High, Quality.Middle, 60), (options.graphicsQulity_, options.fixedFrameRate_, Clock.TargetFrameRate));
        options.graphicsQulity_ = Quality.Low;
        options.voice_Language = eVoiceLanguage.jpn;
        options.volume_BGSound_ = 3;
        options.showFilter_ = true;
        GameOptionManager.instance!.SaveOption();
        Restart();
        var again = Start();
        Assert.Equal((eVoiceLanguage.jpn, Quality.Low, 3, true), (again.GameOption.voice_Language, again.GameOption.graphicsQulity_, again.GameOption.volume_BGSound_, again.GameOption.showFilter_));
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData("cut")]
    [InlineData("text")]
    [InlineData("another record")]
    [InlineData("empty")]
    public void A_damaged_file_gives_the_defaults_and_is_kept_aside(string damage)
    {
        Start();
        byte[] whole = File.ReadAllBytes(OptionsFile);
        byte[] damaged = damage switch
        {
            "cut" => whole[..^20],
            "text" => "volume=3"u8.ToArray(),
            "another record" => RecordFile.Write(new Other()),
            _ => [],
        };
        File.WriteAllBytes(OptionsFile, damaged);
        Restart();
        Assert.Equal(Quality.High, Start().GameOption.graphicsQulity_);
        Assert.Single(Errors);
        Assert.Equal(damaged, File.ReadAllBytes(OptionsFile + ".damaged"));
        Assert.Equal(whole, File.ReadAllBytes(OptionsFile));
    }

    [Fact]
    public void Options_that_cant_be_applied_arent_taken_for_damaged()
    {
        Start();
        SoundVolunme.Regist(_ => throw new InvalidOperationException("no sound"));
        Assert.Throws<InvalidOperationException>(GameOptionManager.instance!.LoadOption);
        Assert.Equal([OptionsFile], Directory.GetFiles(Folder));
    }

    private sealed class Other
    {
        public int version_ = 3;
    }

    [Fact]
    public void A_full_disk_or_a_kill_while_writing_leaves_the_old_options()
    {
        var manager = Start();
        byte[] old = File.ReadAllBytes(OptionsFile);
        manager.GameOption.volume_BGSound_ = 1;
        using (FullDisk(OptionsFile)) manager.SaveOption();
        Assert.Contains("can't be saved", Assert.Single(Errors));
        Assert.Equal(old, File.ReadAllBytes(OptionsFile));

        File.WriteAllBytes(OptionsFile + ".new", old[..100]);
        Restart();
        Assert.Equal(10, Start().GameOption.volume_BGSound_);
        GameOptionManager.instance!.SaveOption();
        Assert.Empty(Errors);
        Assert.Equal([OptionsFile], Directory.GetFiles(Folder));
    }

    [Fact]
    public void A_rate_that_the_options_do_not_know_is_left_alone()
    {
        var manager = Start();
        manager.GameOption.fixedFrameRate_ = Quality.High;
        Clock.TargetFrameRate = 77;
        Hardware.VerticalSync = true;
        manager.FrameRateChange();
        Assert.Equal((77, false), (Clock.TargetFrameRate, Hardware.VerticalSync));
    }
}
