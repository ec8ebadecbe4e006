/// <summary>Marks controls that lie on the screen.</summary>
public class CommonOnScreenControl : QelScenelet;
