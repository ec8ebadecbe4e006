public enum eProcess { none, begin, processing, complete }

/// <summary>When a bundle is fetched: before the game, after the first battle, or with a voice language.</summary>
public enum eBundleGroup { StepZero, StepOne, StepTwo, Voice_Kor, Voice_Eng, Voice_Jpn, StepThree, None }

public enum eScriptPatchGroup { String, Data }

public enum eScriptPatchStatus { Error, None, Complete }
