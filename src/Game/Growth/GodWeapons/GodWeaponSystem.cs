namespace Game.Growth;

/// <summary>Provides the bonuses of the god weapon's five parts and of every owned skin, worn or not.</summary>
public sealed class GodWeaponSystem() : BaseSystem(SystemType_AttributeRelated.GodWeaponSystem)
{
    public GodWeaponAvatarSystem avatarSystem => field ??= new GodWeaponAvatarSystem(FillParameters);

    private static GodWeaponProxy Store => GodWeaponProxy.GetInstance();

    public override void Init()
    {
        InitParameters();
        SystemManagement.WhenOpen(SystemIds.GodWeapons, SingletonManager.UserScope, FillParameters);
    }

    public void FillParameters()
    {
        if (!SystemManagement.IsSystemOpen(SystemIds.GodWeapons))
        {
            return;
        }

        ClearContributions();
        var hidden = GodWeaponTableDatas.Parts
            .Select(part => Store.tableDatas.GetAttributeValuesOfLevelHide(Store.Stage, part, Store.GetPartLevel(part)));
        foreach (var (mark, value) in ShownBonuses(Store.Stage).Concat(hidden))
        {
            Contribute(mark, value);
        }

        foreach (var skin in Store.SkinLevelDic.Keys().Select(Store.GetSkin).OfType<GodWeaponAvatarTableData>())
        {
            Contribute(skin.attributeParametersMark, skin.attributeValue);
            Contribute(skin.attributeParametersMark_hide, skin.attributeValue_hide);
        }

        ReportAll();
    }

    /// <summary>What the parts add up to by attribute, as if the weapon stood at that stage.</summary>
    public Dictionary<int, float> GetShowAttr(int stage) => ShownBonuses(stage).GroupBy(bonus => bonus.Mark.affectedAttributeID)
        .ToDictionary(bonuses => bonuses.Key, bonuses => bonuses.Sum(bonus => bonus.Value));

    /// <summary>The stars of the worn skin, which are the level of its skill.</summary>
    public int GetAvatarSkillLevel() => Store.SkinLevelDic.GetValueOrDefault(Store.SkinID);

    /// <summary>The bonuses of a part that screens list.</summary>
    public static IEnumerable<(AttributeParametersMark Mark, float Value)> ShownBonuses(int stage, int part, int level)
    {
        (AttributeParametersMark Mark, float Value)[] bonuses =
        [
            Store.tableDatas.GetAttributeValuesOfLevel(stage, part, level),
            Store.tableDatas.GetAttributeValuesOfLevel_2(stage, part, level),
        ];
        return bonuses.Where(bonus => bonus.Mark.IsValid);
    }

    private static IEnumerable<(AttributeParametersMark Mark, float Value)> ShownBonuses(int stage) =>
        GodWeaponTableDatas.Parts.SelectMany(part => ShownBonuses(stage, part, Store.GetPartLevel(part)));
}
