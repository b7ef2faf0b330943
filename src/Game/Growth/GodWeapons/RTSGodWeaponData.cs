namespace Game.Growth;

public sealed partial class RTSGodWeaponData : ArchivesModelBase
{
    public partial int Stage { get; set; } = 1;
    public partial KwdDictionary<int, int> PartLevelDic { get; set; }

    /// <summary>0 while no skin is worn.</summary>
    public partial int SkinID { get; set; }

    /// <summary>The stars of every owned skin.</summary>
    public partial KwdDictionary<int, int> SkinLevelDic { get; set; }
}
