using Host;
using Qel.Logics;

/// <summary>One member of the party, as a small portrait.</summary>
public partial class uTownHeroSlot : Component
{
    [Set] private RawImage heroIcon_ = null!;
    [Set] private Image emptyIcon_ = null!;
    [Set] private ToggleBG toggleBG_ = null!;

    private bool isHero_ = true;

    /// <summary>The hero or spirit; 0 for nobody.</summary>
    public new long Id { get; private set; }

    public bool IsValidSlot => Id > 0;

    public bool SetHero(long id) => Show(id, isHero: true, Hero.instance.GetHero(id)?.SkinTable);
    public bool SetSpirit(long id) => Show(id, isHero: false, Spirit.instance.GetSpirit(id)?.UnitSkinTable);

    /// <summary>Whether the slot is chosen now: an empty one never is.</summary>
    public bool SetSelect(bool select)
    {
        select &= IsValidSlot;
        toggleBG_.OnToggle(select);
        if (select && TownView.Current is { } stage)
        {
            if (isHero_) stage.SetupHero(Id); else stage.SetupSpirit(Id);
        }
        return select;
    }

    private bool Show(long id, bool isHero, UnitSkinTable? skin)
    {
        isHero_ = isHero;
        heroIcon_.Enabled = false;
        emptyIcon_.Enabled = skin is null;
        Id = skin is null ? 0 : id;
        if (skin is not null) SetIcon(skin);
        return skin is not null;
    }

    private void SetIcon(UnitSkinTable skin)
    {
        long asked = Id;
        HeroPictures.Load(skin, picture =>
        {
            // Another party may be shown by the time the picture comes.
            if (heroIcon_ == null || picture == null || Id != asked) return;
            heroIcon_.Texture = picture.Name;
            heroIcon_.Enabled = true;
        });
    }
}
