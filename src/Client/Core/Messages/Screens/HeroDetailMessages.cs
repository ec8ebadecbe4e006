/*
 * Messages around the hero details screen: redrawing slots, showing a combination's result,
 * choosing a slot and playing animations. Senders set the public fields before they send; the
 * messages without fields are bare signals.
 */
using QelMessenger;

namespace QelNotify;

/// <summary>Slots show their hero anew.</summary>
public class HeroDetailInforefresh : Messenger<HeroDetailInforefresh>
{
    public bool isInit;
}

public class HeroDetailCombineResult : Messenger<HeroDetailCombineResult>
{
    public long heroId;
    public bool isShow;
    public bool isContinue;

    protected override void OnReset()
    {
        heroId = 0;
        isShow = isContinue = false;
    }
}

/// <summary>A slot of an item's details was chosen.</summary>
public class SelectDetailSlot : Messenger<SelectDetailSlot>
{
    public long id;
    public int elementIndex;
}

public class NewHeroAlram : Messenger<NewHeroAlram>
{
    public int heroUnit;
}

public class PlayHeroDetailsAni : Messenger<PlayHeroDetailsAni>;

public class PlayHeroDetailsSkillAni : Messenger<PlayHeroDetailsSkillAni>
{
    public eAniPrefix aniType;
    public eSkillSound soundType;

    protected override void OnReset()
    {
        // Max serves as the unset value for the animation, as None does for the sound, so a
        // handler must not take it for an animation to play.
        aniType = eAniPrefix.Max;
        soundType = eSkillSound.None;
    }
}

public class PlayHeroTouchAni : Messenger<PlayHeroTouchAni>;
