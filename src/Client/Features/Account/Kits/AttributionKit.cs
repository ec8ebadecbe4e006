using Host;

/// <summary>The component that says which advertisement brought the player.</summary>
[Pending("the attribution kit")]
public class AttributionKit : QelScenelet;
