namespace Game.Roles;

/// <summary>One hero: a row of "lead" with the hero's gifts and star bonuses.</summary>
public sealed class RoleTableData
{
    private const int LevelCells = 5;
    private const int HiddenCells = 4;
    private const int PassiveSkills = 4;

    public RoleTableData(TableDatas.RowHandle row, IEnumerable<RisingStarTableData> gifts, RolePromotionAttributeTableData starBonuses)
    {
        roleID = row.IntID;
        gradeIcon = row.Text("GradeIcon");
        roleIcon = row.Text("LeadIcon");
        smallIcon = row.Text("LeadIconSmall");
        spineAsset = row.Text("Spine");
        backgroundAsset = row.Text("GradeBG");
        gradeLevel = row.Int("GradeLevel");
        grade = row.Int("Grade");
        roleNameKey = row.Text("LeadNamekey");
        lineKey = row.Text("LineKey");
        roleUnlockType = (RoleUnlockType)row.Int("Leadunlock");
        roleUnlockValue = row.Int("LeadunlockValue");
        roleUnlockValue1 = row.Int("LeadunlockValue1");
        element = row.Int("Element");
        mergeRoleNeedPieceCount = row.Int("Chip");
        professionIcon = row.Text("ProfessionIcon");
        collectionID = row.Text("Constellation");
        professionDescKey = row.Text("PropertyText");
        roleGrowthList = row.Floats("Growth");
        cellTableDatas = [.. Enumerable.Range(1, LevelCells).Select(i => new RoleCellTableData(row, i)), new RoleCellTableData(row)];
        hideCellTableDatas = [.. Enumerable.Range(1, HiddenCells).Select(i => new RoleHideCellTableData(row, i))];
        var passives = Enumerable.Range(1, PassiveSkills).Select(i => new RolePassiveSkillTableData(row, i));
        skillTableDatas = [.. passives.Append<RoleSkillBaseTableData>(new RoleDeathSkillTableData(row)).Where(skill => skill.skillID > 0)];
        risingStarTableDatas = [.. gifts.OrderBy(gift => gift.starNum)];
        rolePromotionAttributeTableData = starBonuses;
    }

    public int roleID { get; }

    public string gradeIcon { get; }

    /// <summary>The portrait.</summary>
    public string roleIcon { get; }

    public string smallIcon { get; }

    /// <summary>The name of the hero's figure.</summary>
    public string spineAsset { get; }

    public string backgroundAsset { get; }

    /// <summary>The quality, for frames.</summary>
    public int gradeLevel { get; }

    public int grade { get; }

    public string roleNameKey { get; }

    /// <summary>What the hero likes to say.</summary>
    public string lineKey { get; }

    public RoleUnlockType roleUnlockType { get; }

    /// <summary>The price in diamonds, or the feature to jump to.</summary>
    public int roleUnlockValue { get; }

    public int roleUnlockValue1 { get; }

    public int element { get; }

    public int mergeRoleNeedPieceCount { get; }

    public string professionIcon { get; }

    public string collectionID { get; }

    /// <summary>Empty for a hero without a constellation.</summary>
    public string collectionIcon => Group?.Icon ?? "";

    public string collectionNameKey => Group?.ConstellationKey ?? "";

    public string professionDescKey { get; }

    /// <summary>The factor of the PvP power by promotion level.</summary>
    public IReadOnlyList<float> roleGrowthList { get; }

    /// <summary>Five level cells, then the promotion cell.</summary>
    public IReadOnlyList<RoleCellTableData> cellTableDatas { get; }

    public IReadOnlyList<RoleHideCellTableData> hideCellTableDatas { get; }

    /// <summary>The passive skills, then the death skill.</summary>
    public IReadOnlyList<RoleSkillBaseTableData> skillTableDatas { get; }

    /// <summary>By ascending star.</summary>
    public IReadOnlyList<RisingStarTableData> risingStarTableDatas { get; }

    public RolePromotionAttributeTableData rolePromotionAttributeTableData { get; }

    /// <summary>-1 when the hero has none.</summary>
    public int deathSkillID => GetDeathSkillTableData()?.skillID ?? -1;

    public RoleCellTableData PromotionCell => cellTableDatas[^1];

    private CollectionGroupTableData? Group => Rows<CollectionGroupTableData>.Find(collectionID);

    public RoleSkillBaseTableData? GetRoleSkillTableData(int skillID) => skillTableDatas.FirstOrDefault(skill => skill.skillID == skillID);

    public RoleDeathSkillTableData? GetDeathSkillTableData() => skillTableDatas.OfType<RoleDeathSkillTableData>().FirstOrDefault();

    /// <summary>The highest level of the death skill whose condition holds; (-1, null) when none does.</summary>
    public (int Level, RoleDeathSkillTableData? Skill) GetDeathSkillTableDataAndLevel(int rleLevel, int rolePromotionLevel)
    {
        var skill = GetDeathSkillTableData();
        var level = skill?.HighestLevel(condition => condition.Holds(rleLevel, rolePromotionLevel)) ?? 0;
        return level > 0 ? (level, skill) : (-1, null);
    }

    /// <summary>The passive skills with a hidden twin, at the level that the promotion alone gives; for replayed fights.</summary>
    public List<(int Level, RoleSkillBaseTableData Skill)> GetSkillTableDataAndLevel_WithoutDeath(int rolePromotionLevel) =>
    [
        .. skillTableDatas
            .Where(skill => skill is RolePassiveSkillTableData { skillID_hide: >= 1 })
            .Select(skill => (Level: skill.HighestLevel(condition => condition.Holds(int.MinValue, rolePromotionLevel)), skill))
            .Where(entry => entry.Level >= 1),
    ];
}
