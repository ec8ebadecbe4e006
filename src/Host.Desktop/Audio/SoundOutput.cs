using System.Numerics;
using Art.Sounds;
using Raylib_cs;

namespace Host.Desktop.Audio;

/// <summary>Makes the host's sounds audible.</summary>
internal sealed unsafe class SoundOutput : ISoundOutput, IDisposable
{
    // Beyond this distance from the camera nothing is heard.
    private const float Reach = 40;

    private readonly Dictionary<string, Sound> loaded = [];
    private readonly List<SoundVoice> waiting = [], loops = [];

    /// <summary>Nothing on a machine without a sound device: the game is silent there.</summary>
    public static SoundOutput? Open()
    {
        if (MayHaveDevice())
        {
            Raylib.InitAudioDevice();
            if (Raylib.IsAudioDeviceReady()) return new SoundOutput();
        }
        Log.Information("There is no sound device; the game is silent.");
        return null;
    }

    // Asking Linux for a device that isn't there fills the terminal with complaints.
    private static bool MayHaveDevice()
    {
        if (!OperatingSystem.IsLinux()) return true;
        string runtime = Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "/nowhere";
        return Directory.Exists("/dev/snd") || File.Exists(runtime + "/pulse/native") || File.Exists(runtime + "/pipewire-0") || Environment.GetEnvironmentVariable("PULSE_SERVER") is not null;
    }

    public void Start(SoundVoice voice) => waiting.Add(voice);

    public void Change(SoundVoice voice)
    {
        float volume = voice.Loudness, pan = .5f;
        if (voice.Position is { } at && (Host.Sounds.Ear != null ? Host.Sounds.Ear : (Component?)Camera.Main) is { } ear)
        {
            var seen = ear.Transform.InversePoint(at);
            volume *= MathF.Pow(Math.Clamp(1 - seen.Length() / Reach, 0, 1), 2);
            pan = .5f - Math.Clamp(seen.X / 16, -.4f, .4f);
        }
        switch (voice.Handle)
        {
            case Sound sound:
                Raylib.SetSoundVolume(sound, volume);
                Raylib.SetSoundPitch(sound, voice.Pitch);
                Raylib.SetSoundPan(sound, pan);
                break;
            case LoopedSound loop:
                Raylib.SetAudioStreamVolume(loop.Stream, volume);
                Raylib.SetAudioStreamPitch(loop.Stream, voice.Pitch);
                break;
        }
    }

    public void Stop(SoundVoice voice)
    {
        waiting.Remove(voice);
        loops.Remove(voice);
        if (voice.Handle is Sound sound)
        {
            Raylib.StopSound(sound);
            Raylib.UnloadSoundAlias(sound);
        }
        else if (voice.Handle is LoopedSound loop) loop.Dispose();
        voice.Handle = null;
    }

    /// <summary>Once a frame: starts what has become ready and feeds what loops.</summary>
    public void Run()
    {
        for (int i = 0; i < waiting.Count; i++)
        {
            var voice = waiting[i];
            var samples = ArtSource.Samples(voice.Clip.Name);
            if (!samples.IsCompleted) continue;
            waiting.RemoveAt(i--);
            if (samples.IsCompletedSuccessfully) Begin(voice, samples.Result);
            else Log.Error($"The sound '{voice.Clip.Name}' can't be made: {samples.Exception?.InnerException?.Message}");
        }
        foreach (var voice in loops)
            if (!voice.Paused) ((LoopedSound)voice.Handle!).Feed();
    }

    private void Begin(SoundVoice voice, SoundData data)
    {
        // Only a stream can begin in its middle, as music must when it was made late.
        if (voice.Loop || ArtSource.IsMusic(voice.Clip.Name))
        {
            voice.Handle = new LoopedSound(data, voice.Time);
            loops.Add(voice);
            Change(voice);
            return;
        }
        if (!loaded.TryGetValue(voice.Clip.Name, out var sound)) loaded[voice.Clip.Name] = sound = Load(data);
        var own = Raylib.LoadSoundAlias(sound);
        voice.Handle = own;
        Change(voice);
        Raylib.PlaySound(own);
    }

    private static Sound Load(SoundData data)
    {
        fixed (short* samples = data.Samples)
            return Raylib.LoadSoundFromWave(new Wave { SampleCount = (uint)(data.Samples.Length / data.Channels), SampleRate = (uint)data.Rate, SampleSize = 16, Channels = (uint)data.Channels, Data = samples });
    }

    public void Dispose()
    {
        foreach (var voice in loops.ToArray()) Stop(voice);
        Raylib.CloseAudioDevice();
    }
}
