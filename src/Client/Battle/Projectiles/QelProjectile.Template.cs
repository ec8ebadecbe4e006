using Host;

// The short names by which a template's text fills the nested values.
public partial class QelProjectile
{
    public float Speed { get => projectileSpline_.moveData_.speed_; set => projectileSpline_.moveData_.speed_ = value; }

    /// <summary>Half the width of the box with which it hits.</summary>
    public float Width { get => hitBounds_.extent_.X; set => hitBounds_.extent_ = new(value); }

    /// <summary>One or several of <see cref="QelSplinePreset"/>, flown at once. To be set after the speed.</summary>
    public string[] Paths
    {
        get => [.. projectileSpline_.multiSpline_.Select(static path => path.name_)];
        set => projectileSpline_.multiSpline_ = [.. value.Select(Drawn)];
    }

    /// <summary>What flies, and bursts at each hit; the weapon flashes in the colour of its element.</summary>
    public string Flight
    {
        get => projectileEffect_.projectileEffectName_;
        set =>
            (projectileEffect_.projectileEffectName_, projectileEffect_.hitEffectName_, projectileEffect_.spawnEffectName_) = (
                value,
                value + "_" + ProjectileTemplates.Hit,
                ProjectileTemplates.Shots + ProjectileTemplates.Launch + value[value.LastIndexOf('_')..]
            );
    }

    public Color Flash { get => projectileEffect_.hitColor_; set => projectileEffect_.hitColor_ = value; }

    /// <summary>Shown on the ground where the flight ends.</summary>
    public string Explosion
    {
        get => projectileEffect_.explosionEffectName_;
        set => (projectileEffect_.explosionEffectName_, projectileEffect_.explosionOnFloor_) = (value, true);
    }

    private QelSpline Drawn(string preset)
    {
        var path = QelSplinePreset.Named(preset).ToSpline(Speed);
        path.name_ = preset;
        return path;
    }
}
