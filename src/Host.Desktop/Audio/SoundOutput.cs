/*
 * Plays the host's voices through raylib. Start only queues a voice; Run, called once a frame,
 * begins it when its samples are made, and Change and Stop then act on whatever its Handle holds.
 * Ordinary sounds are loaded once and played through aliases, spoken voices get a sound of their
 * own, and music and loops are streamed as a LoopedSound. Stopped streams live on until the end of
 * the next Run, so that a following piece can take them over.
 */
using Art.Sounds;
using Raylib_cs;

namespace Host.Desktop.Audio;

/// <summary>Makes the host's sounds audible.</summary>
internal sealed unsafe class SoundOutput : ISoundOutput, IDisposable
{
    // What is heard again and again. Voices are many and seldom repeat themselves.
    private readonly Dictionary<string, Sound> loaded = [];
    /// <summary>
    /// A voice in waiting has no handle from here yet; one in loops has a LoopedSound, on which the
    /// cast in Run relies.
    /// </summary>
    private readonly List<SoundVoice> waiting = [], loops = [];

    // Stopped in this frame, with the names of what they played.
    private readonly List<(string Name, LoopedSound Sound)> leaving = [];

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
        // Without the variable the path leads to a folder that shouldn't exist, so the file tests
        // below simply fail.
        string runtime = Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "/nowhere";
        return Directory.Exists("/dev/snd") || File.Exists(runtime + "/pulse/native") || File.Exists(runtime + "/pipewire-0") || Environment.GetEnvironmentVariable("PULSE_SERVER") is not null;
    }

    public void Start(SoundVoice voice) => waiting.Add(voice);

    /// <summary>
    /// A voice that still waits matches no case. Nothing is lost, since Change is called again as
    /// soon as it gets its handle.
    /// </summary>
    public void Change(SoundVoice voice)
    {
        var (volume, side) = Host.Sounds.Heard(voice);
        switch (voice.Handle)
        {
            case Sound sound:
                Raylib.SetSoundVolume(sound, volume);
                Raylib.SetSoundPitch(sound, voice.Pitch);
                // Side 0 gives the middle, .5; side 1 gives 0 and side -1 gives 1.
                Raylib.SetSoundPan(sound, .5f - side / 2);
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
            // A name in loaded means that this handle is an alias, which shares its samples with
            // the loaded sound. Only the alias may go; a spoken voice is never in loaded and is
            // unloaded whole.
            if (loaded.ContainsKey(voice.Clip.Name)) Raylib.UnloadSoundAlias(sound);
            else Raylib.UnloadSound(sound);
        }
        else if (voice.Handle is LoopedSound loop) leaving.Add((voice.Clip.Name, loop));
        voice.Handle = null;
    }

    /// <summary>Once a frame: starts what has become ready and feeds what loops.</summary>
    public void Run()
    {
        for (int i = 0; i < waiting.Count; i++)
        {
            var voice = waiting[i];
            if (ArtSource.IsMusic(voice.Clip.Name))
            {
                // Stepping back makes up for the removal: with the first of three gone, i falls to
                // -1 and the loop goes on at 0, where the second now stands.
                waiting.RemoveAt(i--);
                Loop(voice, Continued(voice.Clip.Name) ?? LoopedSound.Music(ArtSource.Last(voice.Clip.Name), voice.Time));
                continue;
            }
            // A looping voice can't use the loaded sound, because LoopedSound.Round reads from the
            // samples themselves.
            if (loaded.TryGetValue(voice.Clip.Name, out var known) && !voice.Loop)
            {
                waiting.RemoveAt(i--);
                Begin(voice, Raylib.LoadSoundAlias(known));
                continue;
            }
            // Gives the same task each frame until it is forgotten, so asking again doesn't make
            // the sound anew.
            var samples = ArtSource.Samples(voice.Clip.Name);
            if (!samples.IsCompleted) continue;
            // Leaves the queue on failure too, so the error is logged once and not in each frame.
            waiting.RemoveAt(i--);
            if (samples.IsCompletedSuccessfully) Begin(voice, samples.Result);
            else Log.Error($"The sound '{voice.Clip.Name}' can't be made: {samples.Exception?.InnerException?.Message}");
        }
        foreach (var voice in loops)
            if (!voice.Paused) ((LoopedSound)voice.Handle!).Feed();
        // Has to follow the loop over waiting, which may still claim one of these streams for the
        // next piece.
        foreach (var (_, sound) in leaving) sound.Dispose();
        leaving.Clear();
    }

    /// <summary>A piece goes on by itself after its introduction, in time with the device and not with the game's frames.</summary>
    private LoopedSound? Continued(string name)
    {
        int introduction = leaving.FindIndex(left => Art.Sounds.Music.LeadsTo(left.Name, name));
        if (introduction < 0) return null;
        var sound = leaving[introduction].Sound;
        // Taken off the list so that Run doesn't dispose the stream that now belongs to the new
        // voice.
        leaving.RemoveAt(introduction);
        return sound;
    }

    private void Loop(SoundVoice voice, LoopedSound sound)
    {
        voice.Handle = sound;
        loops.Add(voice);
        // Only after the handle is set, as Change finds the stream through it.
        Change(voice);
    }

    private void Begin(SoundVoice voice, SoundData data)
    {
        if (voice.Loop)
        {
            Loop(voice, LoopedSound.Round(data, voice.Time));
            return;
        }
        var sound = Load(data);
        if (ArtSource.IsVoice(voice.Clip.Name))
        {
            // The device has its own copy by now, so the cached samples can go.
            ArtSource.Forget(voice.Clip.Name);
            Begin(voice, sound);
            return;
        }
        // The loaded sound itself is never played. Each voice gets an alias, so one sound can
        // overlap itself with different volume and pitch.
        loaded[voice.Clip.Name] = sound;
        Begin(voice, Raylib.LoadSoundAlias(sound));
    }

    private void Begin(SoundVoice voice, Sound own)
    {
        voice.Handle = own;
        // Before playing, so that the sound doesn't begin with the wrong volume.
        Change(voice);
        Raylib.PlaySound(own);
    }

    private static Sound Load(SoundData data)
    {
        // The pointer holds only within this block, which is enough because raylib copies the
        // samples. SampleCount is per channel: 88200 shorts in stereo are 44100.
        fixed (short* samples = data.Samples)
        {
            return Raylib.LoadSoundFromWave(new Wave
            {
                SampleCount = (uint)(data.Samples.Length / data.Channels), SampleRate = (uint)data.Rate, SampleSize = 16,
                Channels = (uint)data.Channels, Data = samples,
            });
        }
    }

    public void Dispose()
    {
        // Stop takes voices out of loops, hence the copy. It moves their streams to leaving, which
        // is emptied next, while the device is still open.
        foreach (var voice in loops.ToArray()) Stop(voice);
        foreach (var (_, sound) in leaving) sound.Dispose();
        Raylib.CloseAudioDevice();
    }
}
