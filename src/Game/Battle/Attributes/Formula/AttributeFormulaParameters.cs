using System.Runtime.InteropServices;
using System.Text;

namespace Game.Battle;

/// <summary>What one provider contributes to one attribute: a big number per formula slot.</summary>
public sealed partial class AttributeFormulaParameters
{
    public static readonly IReadOnlyList<Type> VALID_TYPE_LIST = [.. Enum.GetValues<Type>().Where(type => type != Type.Invalid)];

    private static readonly HashSet<Type> ValidTypes = [.. VALID_TYPE_LIST];

    [ThreadStatic]
    private static Stack<AttributeFormulaParameters>? _pool;

    // A record fills one or two of the 146 slots, so only those that are not zero are kept, in ascending order.
    private readonly List<(Type Type, OperationData Value)> _slots = [];

    public int attributeID { get; private set; }

    public SystemType_AttributeRelated systemType { get; private set; }

    /// <summary>The slots that are not zero, in ascending order.</summary>
    public ReadOnlySpan<(Type Type, OperationData Value)> Slots => CollectionsMarshal.AsSpan(_slots);

    /// <summary>A type without a slot reads as zero and ignores writes.</summary>
    public OperationData this[Type type]
    {
        get => Find(type, out var index) ? _slots[index].Value : OperationData.Zero;
        set
        {
            if (Find(type, out var index))
            {
                _slots.RemoveAt(index);
            }

            if (!value.IsZero && ValidTypes.Contains(type))
            {
                _slots.Insert(index, (type, value));
            }
        }
    }

    public OperationData this[int type]
    {
        get => this[(Type)type];
        set => this[(Type)type] = value;
    }

    /// <summary>An empty record from the pool; its owner gives it back once with <see cref="Recycle"/>.</summary>
    public static AttributeFormulaParameters GetInstance(int attributeID, SystemType_AttributeRelated systemType)
    {
        var record = _pool is { Count: > 0 } ? _pool.Pop() : new AttributeFormulaParameters();
        record.Reset(attributeID, systemType);
        return record;
    }

    public void Recycle() => (_pool ??= []).Push(this);

    public void Reset(int attributeID, SystemType_AttributeRelated systemType)
    {
        this.attributeID = attributeID;
        this.systemType = systemType;
        _slots.Clear();
    }

    public void Add(Type type, OperationData value)
    {
        this[type] = Find(type, out var index) ? _slots[index].Value + value : value;
    }

    public void Add2Self(AttributeFormulaParameters other)
    {
        foreach (var (type, value) in other.Slots)
        {
            Add(type, value);
        }
    }

    /// <summary>Takes over the other record's slots and keeps the own ids.</summary>
    public void CloneFrom(AttributeFormulaParameters other)
    {
        if (other == this)
        {
            return;
        }

        _slots.Clear();
        _slots.AddRange(other.Slots);
    }

    /// <summary>Takes over the other record's slots and ids.</summary>
    public void Copy2Self(AttributeFormulaParameters other)
    {
        attributeID = other.attributeID;
        systemType = other.systemType;
        CloneFrom(other);
    }

    public bool IsValidParameters() => _slots.Count > 0;

    public OperationData AllParametersSum()
    {
        var sum = OperationData.Zero;
        foreach (var (_, value) in Slots)
        {
            sum += value;
        }

        return sum;
    }

    public string ToString(bool withAttributeID)
    {
        var text = new StringBuilder(withAttributeID ? $"属性ID: {attributeID}, " : "");
        text.Append($"系统类型: {systemType}(-系统ID={(int)systemType}), 参数字典[ ");
        foreach (var (type, value) in Slots)
        {
            text.Append($"公式参数位ID:{(int)type} - 参数值:{value.ToJson()}, ");
        }

        return text.Remove(text.Length - 2, 1).Append("]; ").ToString();
    }

    // The index is where the slot is, or where it belongs.
    private bool Find(Type type, out int index)
    {
        index = 0;
        while (index < _slots.Count && _slots[index].Type < type)
        {
            index++;
        }

        return index < _slots.Count && _slots[index].Type == type;
    }
}
