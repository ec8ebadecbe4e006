/// <summary>What a summon brings.</summary>
public enum eGachaItemType { None, Hero, Equip, Accessories }
