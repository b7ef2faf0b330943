using static Game.Config.GameConstants;

namespace Game.Roles;

/// <summary>One partner, or an empty slot, with everything its cards show. Levels, copies and texts are read afresh each time.</summary>
public sealed class PartnerMember
{
    private const string FrameAtlas = PropQualityTableData.FrameAltas;
    private const string EmptySlotFrame = "jn_di_ch_zb_07";

    /// <summary>An id of 0 makes an empty slot.</summary>
    public PartnerMember(int tableId, bool locked, PropGrowthSystem propGrowthSystem)
    {
        id = tableId;
        this.locked = locked;
        this.propGrowthSystem = propGrowthSystem;
        if (tableId < 1)
        {
            return;
        }

        Prop = propGrowthSystem.tableDatas.GetPropTableData(tableId);
        var row = TableDatas.GetRow(PartnerSystem.TableName, tableId);
        tagKey = TableDatas.GetRow("partner_tag", row.Int("Tag")).Text("TagKey");
        trickKey = row.Text("TrickKey");
        attr1 = AttributeParametersMark.First(row["AttributeParameters_1"]);
        attr2 = AttributeParametersMark.First(row["AttributeParameters_2"]);
        initial1 = row.Float("Initial_1");
        increase1 = row.Float("Increase_1");
        atkSpeed = row.Float("Initial_2");
    }

    public int id { get; }

    public int tableId => id;

    /// <summary>None for an empty slot.</summary>
    public PropTableData? Prop { get; }

    public PropGrowthSystem propGrowthSystem { get; }

    /// <summary>Of an empty slot: it is not open yet.</summary>
    public bool locked { get; set; }

    /// <summary>The partner sits in a slot.</summary>
    public bool present { get; set; }

    /// <summary>The slot points at itself while the player picks one for a replacement.</summary>
    public bool hand { get; set; }

    /// <summary>The slot was just unlocked and has yet to show it.</summary>
    public bool playLockAnim { get; set; }

    public string tagKey { get; } = "";

    /// <summary>The line that tells what the partner does in a fight.</summary>
    public string trickKey { get; } = "";

    /// <summary>Where the partner's attack goes.</summary>
    public AttributeParametersMark attr1 { get; }

    /// <summary>Where the partner's attack speed goes.</summary>
    public AttributeParametersMark attr2 { get; }

    public float initial1 { get; }

    public float increase1 { get; }

    public float atkSpeed { get; }

    public int level => Prop is null ? 0 : propGrowthSystem.ProxyLogic.GetPropLevel(id);

    /// <summary>Copies not yet spent.</summary>
    public int count => Prop is null ? 0 : propGrowthSystem.ProxyLogic.GetPropLevel_CountItem(id).Count;

    /// <summary>Copies needed for the next level.</summary>
    public int updateCount => propGrowthSystem.tableDatas.GetNeededCount_By_IntensifyProp(PROP_TYPE_PARTNER, level);

    public bool possess => count >= 1 || level > 1;

    public float progress => (float)count / updateCount;

    /// <summary>Whether the copies buy the next level, and there is one.</summary>
    public bool canGrow => Prop is not null && propGrowthSystem.EnableUpgrade(id);

    public string progressText => $"{count} / {updateCount}";

    /// <summary>A share of the main role's attack that grows with the level.</summary>
    public OperationData atk => (SystemsManager.Current.MainRoleProperty?[COMBAT_ATTRIBUTE_ATTACK_POWER] ?? OperationData.Zero)
        * OperationData.Create(initial1 + increase1 * level, 0);

    public string name => Prop is null ? "" : Localization.Format(Prop.nameKey);

    public string tag => Prop is null ? "" : Localization.Format(tagKey);

    public string quality => Prop?.qualityTableData.ColoredName ?? "";

    /// <summary>The owning bonus as a line of text.</summary>
    public string value =>
        Prop is null ? "" : $"{Localization.Format("角色属性key01")} + {UIHelper.FormatPercent(Prop.HavingBonus(0, level), "N2")}";

    public (string Atlas, string Sprite) icon => (Prop?.atlasName ?? "", Prop?.iconName ?? "");

    public (string Atlas, string Sprite) frame => (FrameAtlas, Prop?.qualityTableData.frameName ?? "");

    public (string Atlas, string Sprite) frameOnline => (FrameAtlas, Prop?.qualityTableData.frameName2 ?? EmptySlotFrame);

    /// <summary>The rows of the detail card: attack and attack speed.</summary>
    public IReadOnlyList<(string Name, string Icon, string Value)> properties =>
        Prop is null ? [] : [(attr1.name, attr1.icon, atk.ToString()), (attr2.name, attr2.icon, $"{atkSpeed}")];
}
