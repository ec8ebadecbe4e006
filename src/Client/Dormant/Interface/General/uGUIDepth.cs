/// <summary>Marks templates; nothing reads it.</summary>
public class uGUIDepth : QelScenelet;
