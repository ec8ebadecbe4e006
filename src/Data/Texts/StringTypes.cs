/// <summary>The kind of a text.</summary>
public enum eZorStringType
{
    None = -1, Level = 0, Mission = 1, System = 2, Login = 3
}

/// <summary>A language of the player.</summary>
public enum eLocalize
{
    kor = 0, eng = 1, chi = 2, jpn = 3, fre = 4, ger = 5, vie = 6, tha = 7
}
