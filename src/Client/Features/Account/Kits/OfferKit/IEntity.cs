namespace Telmo.OfferKit;

/// <summary>One side of the offerwall kit, made when it is first needed.</summary>
public interface IEntity
{
    void OnCreate();
    void OnDestroy();
}
