/*
 * Turns the player's three volumes into a loudness for each sound. From creation to destruction
 * the singleton listens for SoundVolunme messages, stores their values and refreshes Sounds, which
 * has LoudnessOf as its source of loudness.
 */
using Host;
using QelMessenger;
using QelNotify.Battle;

// The player chooses three volumes, from 0 to 10. A sound's name begins with its kind.
public partial class CantorHelper
{
    private const float Loudest = 10;

    private int music = 10, effects = 10, voices = 10;

    protected override void OnCreated()
    {
        base.OnCreated();
        SoundVolunme.Regist(OnVolume);
        Sounds.Loudness = LoudnessOf;
    }

    protected override void OnDestroyed()
    {
        SoundVolunme.UnRegist(OnVolume);
        base.OnDestroyed();
    }

    private void OnVolume(IMessenger message)
    {
        var volumes = (SoundVolunme)message;
        (music, effects, voices) = (volumes.bgm_volmue, volumes.effect_volmue, volumes.voice_volmue);
        Sounds.Refresh();
    }

    private float LoudnessOf(string name)
    {
        // With music at 7, "bgm/title" gives 0.7. A kind that ends in neither bgm nor voice counts
        // as an effect; case matters.
        string kind = name.Split('/')[0];
        return (kind.EndsWith("bgm", StringComparison.Ordinal) ? music : kind.EndsWith("voice", StringComparison.Ordinal) ? voices : effects) / Loudest;
    }
}
