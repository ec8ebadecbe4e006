using Host;

[Pending("the rank-up with a single material, which nothing opens")]
public class uHeroInfos_Upgrade : UIBase;

[Pending("the combine screen with two modes, which nothing opens")]
public class uHeroInfos_Combine : UIBase;
