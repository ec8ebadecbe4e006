/*
 * Messages of the hero detail screen: experience, camera, buttons, paging and chosen material.
 * Heroes are named by a long id or by an int unit, depending on the message, so the two must not
 * be mixed up.
 */
using QelMessenger;

namespace QelNotify;

public class HeroDetailAddExp : Messenger<HeroDetailAddExp>
{
    public int exp;
}

public class HeroDetailCamMode : Messenger<HeroDetailCamMode>;

public class HeroDetailsButtonActive : Messenger<HeroDetailsButtonActive>
{
    /// <summary>
    /// A new message shows the buttons unless its sender says otherwise.
    /// </summary>
    public bool isShow = true;
}

public class HeroTagRefresh : Messenger<HeroTagRefresh>
{
    public long heroId;
}

public class NextHeroDetail : Messenger<NextHeroDetail>
{
    public bool isNext;
}

public class ShowHeroDetail : Messenger<ShowHeroDetail>
{
    public int heroUnit;
}

public class ShowHeroDetailStatus : Messenger<ShowHeroDetailStatus>
{
    public bool isShow;
}

public class SelectDetailMaterialRegist : Messenger<SelectDetailMaterialRegist>
{
    public long id;
}

public class SelectDetailSlotOne : Messenger<SelectDetailSlotOne>
{
    public long id;
}
