/*
 * Keeps the bonuses that owned props give, one map per prop type, in step with the levels and
 * copies held by ProxyLogic. PassInStorageData has to come before Init, since Init sums up
 * whatever data is in place. After that, the methods here that add copies or set levels change
 * ProxyLogic and then call Calculate_HavingBonus, which refills the type's map and raises
 * OnPropGowthChanged. Dropped props arrive through OnReceiveDropItemMsg, where the recalculation
 * waits for the last item of a batch.
 */
using static Game.Config.GameConstants;

namespace Game.Rewards;

using Bonuses = System.Collections.Generic.Dictionary<(int RoleType, int AttributeID), AttributeFormulaParameters>;

/// <summary>
/// Grants props and sums up the bonuses for owning them, one map per prop type. It is no provider itself:
/// the provider of each type passes its map on.
/// </summary>
public sealed partial class PropGrowthSystem(bool belong2MainLevel)
{
    private const int FirstHighQuality = 6;

    /// <summary>
    /// These become the keys of Parameters. Calculate_HavingBonus and GetTotleHavingBonus index by
    /// type and throw for one that is not listed, so a new prop type needs an entry here and a case
    /// in ConvertSystem.
    /// </summary>
    private static readonly int[] PropTypes = [PROP_TYPE_EQUIPMENT, PROP_TYPE_PARTNER, PROP_TYPE_SKILL, PROP_TYPE_SOCKET_GEM];

    // Upgrade results that wait for the merge view to close.
    private readonly Queue<UIIntensifyModel> _heldBack = [];
    /// <summary>
    /// Keeps a repeated Init from registering the listeners twice.
    /// </summary>
    private bool _listening;

    /// <summary>Called with the prop type whose owning bonuses were just recomputed.</summary>
    public event Action<int>? OnPropGowthChanged;

    public PropTableDatas tableDatas => PropTableDatas.GetInstance();

    /// <summary>
    /// The maps are created once and refilled in place, so a reference to one stays current across
    /// recalculations.
    /// </summary>
    public IReadOnlyDictionary<int, Bonuses> Parameters { get; } = PropTypes.ToDictionary(type => type, _ => new Bonuses());

    public PropProxyLogic ProxyLogic { get; } = new();

    /// <summary>Only the main game's props come from drops.</summary>
    public bool Belong2MainLevel { get; } = belong2MainLevel;

    public static SystemType_AttributeRelated ConvertSystem(int propType) => propType switch
    {
        PROP_TYPE_EQUIPMENT => SystemType_AttributeRelated.EquipmentSystem,
        PROP_TYPE_SKILL => SystemType_AttributeRelated.SkillSystem,
        PROP_TYPE_PARTNER => SystemType_AttributeRelated.PartnerSystem,
        PROP_TYPE_SOCKET_GEM => SystemType_AttributeRelated.SocketGemSystem,
        _ => SystemType_AttributeRelated.None,
    };

    public void PassInStorageData(RTSPropsData storageData) => ProxyLogic.PassInStorageData(storageData);

    public void Init()
    {
        if (!_listening)
        {
            _listening = true;
            UIManager.GetInstance().OnViewClose.Add(SingletonManager.GameScope, OnUIViewClose);
            if (Belong2MainLevel)
            {
                MSG_DROP_ITEM.Listen(SingletonManager.GameScope, OnReceiveDropItemMsg);
            }
        }

        CalculateAllHavingBonuses();
    }

    public Bonuses Calculate_HavingBonus(int propType)
    {
        var bonuses = Parameters[propType];
        // Existing records are reset, not removed: their keys stay in the map even when no owned
        // prop gives that bonus any more.
        foreach (var (key, record) in bonuses)
        {
            record.Reset(key.AttributeID, ConvertSystem(propType));
        }

        // OwnOneProp reads through GetPropLevel_CountItem, so this pass also creates a level 1
        // record without copies for each prop of the type that had none.
        foreach (var prop in PropsOf(propType).Where(prop => OwnOneProp(prop.id)))
        {
            foreach (var (mark, value) in prop.HavingBonuses(ProxyLogic.GetPropLevel(prop.id)))
            {
                // Props that share role type and attribute add to one record: two such props
                // create it once and call Add twice.
                if (!bonuses.TryGetValue(mark.Key, out var record))
                {
                    bonuses[mark.Key] = record = AttributeFormulaParameters.GetInstance(mark.affectedAttributeID, ConvertSystem(propType));
                }

                record.Add(mark.parameterType, value);
            }
        }

        // Raised after the map is complete, so handlers read the new sums.
        OnPropGowthChanged?.Invoke(propType);
        return bonuses;
    }

    public void AddProp(int propID, int count)
    {
        if (tableDatas.GetPropTableData(propID) is { } prop)
        {
            AddProps(prop.type, [propID], count);
        }
    }

    /// <summary>
    /// Every id gets the full count: [3, 4] with count 5 adds five copies of each. The ids must
    /// belong to propType, because only that type is recalculated, once after the loop.
    /// </summary>
    public void AddProps(int propType, IReadOnlyList<int> propIDs, int count)
    {
        foreach (var propID in propIDs)
        {
            ProxyLogic.AddPropCount(propID, count);
        }

        MSG_ADD_PROPS.Post(propType, propIDs.Count);
        Calculate_HavingBonus(propType);
    }

    public void AddAllProps(int count)
    {
        foreach (var propType in Parameters.Keys)
        {
            AddProps(propType, tableDatas.GetPropIDsByPropType(propType), count);
        }
    }

    public void SetPropLevel(int propID, int level)
    {
        if (tableDatas.GetPropTableData(propID) is { } prop)
        {
            ProxyLogic.SetPropLevel(propID, level);
            Calculate_HavingBonus(prop.type);
        }
    }

    /// <summary>The themed summon's award: one copy at most, at the level drawn.</summary>
    public void AddProp_ActivityTheme(int propID, int level)
    {
        if (ProxyLogic.IsOwnSpecificProp(propID))
        {
            SetPropLevel(propID, level);
        }
        else if (tableDatas.GetPropTableData(propID) is { } prop)
        {
            // The copy comes first because it creates the record; SetPropLevel leaves a prop
            // without a record unchanged.
            ProxyLogic.AddPropCount(propID, 1);
            SetPropLevel(propID, level);
            MSG_ADD_PROPS.Post(prop.type, 1);
        }
    }

    /// <summary>A prop stays owned when its last copy went into a level.</summary>
    public bool OwnOneProp(int propID) => ProxyLogic.GetPropLevel_CountItem(propID) is { Level: > 1 } or { Count: > 0 };

    public bool IsMaxLevel(int propID) =>
        tableDatas.GetPropTableData(propID) is { } prop && ProxyLogic.GetPropLevel(propID) >= prop.maxLevel;

    public bool HasAllPropAndMaxLevel(int propType) => tableDatas.GetPropIDsByPropType(propType).All(IsMaxLevel);

    /// <summary>
    /// Sums over role types, because the map's key holds role type and attribute while the caller
    /// gives only the attribute.
    /// </summary>
    public OperationData GetTotleHavingBonus(int propType, int attribute) => Parameters[propType]
        .Where(bonus => bonus.Key.AttributeID == attribute)
        .Aggregate(OperationData.Zero, (sum, bonus) => sum + bonus.Value.AllParametersSum());

    /// <summary>
    /// The sum is a fraction: 0.125 becomes "+12.50%".
    /// </summary>
    public string GetTotleHavingBonus_str(int propType, int attributeID) =>
        $"+{GetTotleHavingBonus(propType, attributeID).ToDouble() * 100:F2}%";

    /// <summary>True while the player lacks a skill, a partner, a weapon or a shield of high quality.</summary>
    public bool CheckAllPropsNoneQualityBeyond6()
    {
        IEnumerable<PropTableData> Owned(int type) => PropsOf(type).Where(prop => prop.quality >= FirstHighQuality && OwnOneProp(prop.id));

        // Each quality counts for one kind of equipment only.
        HashSet<int> kinds = [];
        foreach (var ofQuality in Owned(PROP_TYPE_EQUIPMENT).GroupBy(prop => prop.quality).OrderBy(group => group.Key))
        {
            // Takes the first kind not counted yet, going up in quality. If the player's only such
            // equipment is a weapon and a shield, both of quality 6, one kind is added and the
            // check stays true; with the shield at quality 7 both count.
            kinds.UnionWith([.. ofQuality.Select(EquipmentTypeOf).Except(kinds).Take(1)]);
        }

        return !Owned(PROP_TYPE_SKILL).Any() || !Owned(PROP_TYPE_PARTNER).Any()
            || !kinds.IsSupersetOf([EQUIPMENT_TYPE_WEAPON, EQUIPMENT_TYPE_SHIELD]);
    }

    private static int EquipmentTypeOf(PropTableData prop) => TableDatas.TryGetRow("equipment", prop.id, out var row) ? row.Int("Type") : 0;

    private IEnumerable<PropTableData> PropsOf(int propType) =>
        tableDatas.GetPropIDsByPropType(propType).Select(id => tableDatas.tableDatas[id]);

    private void CalculateAllHavingBonuses()
    {
        foreach (var propType in Parameters.Keys)
        {
            Calculate_HavingBonus(propType);
        }
    }

    private void OnUIViewClose(string viewName)
    {
        // The name is tested first so that other views closing leave the queue alone. Each close
        // of the merge view releases one result, oldest first.
        if (viewName == nameof(UIPropMergeView) && _heldBack.TryDequeue(out var results))
        {
            UIManager.GetInstance().Open<UIIntensifyView>(results);
        }
    }

    private void OnReceiveDropItemMsg(DropResultItem item, DropFlag flag, bool isLastDropItem)
    {
        if (item.Type != DropContentItemType.Item)
        {
            return;
        }

        ProxyLogic.AddPropCount(item.ID, item.Count);
        MSG_ADD_PROPS.Post(tableDatas.GetPropTableData(item.ID)?.type ?? -1, int.CreateSaturating(item.Count));
        // All types are summed up again once per batch rather than per item; the flag
        // DropPropsList_Common leaves this out.
        if (isLastDropItem && flag != DropFlag.DropPropsList_Common)
        {
            CalculateAllHavingBonuses();
        }
    }
}
