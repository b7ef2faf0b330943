/*
 * Keeps the temporary attribute bonuses of the fighting role. A drop message leads by row ID to
 * AddBuff, which stores the bonus and starts a timer that removes it. Each change to the stored
 * set is followed by Recompute, which builds the system's contributions anew.
 */
using Scheduler;

namespace Game.Battle;

/// <summary>The timed bonuses that rewards give the fighting role. They are not saved.</summary>
public sealed class BuffSystem : BaseSystem
{
    private readonly Dictionary<int, (AttributeParametersMark Mark, float Value)> _buffs = [];
    private readonly Scope _timers = new();
    private int _lastID;

    public BuffSystem()
        : base(SystemType_AttributeRelated.BuffSystem) => MSG_DROP_BUFF.Listen(SingletonManager.GameScope, (item, _) => AddBuff(item.ID));

    public void AddBuff(int rowID)
    {
        if (Rows<DropBuffRow>.Find(rowID) is not { } row || !AttributeParametersMark.First(row.Attribute).IsValid)
        {
            Log.Error($"Row {rowID} of table \"buff_fly\" is missing or names no attribute.");
            return;
        }

        AddBuff(row.Attribute, row.Value, row.Seconds);
    }

    public int AddBuff(string attributeParameters, float value, int second)
    {
        // A new id per call lets equal bonuses stack, and each runs out on its own timer.
        var id = ++_lastID;
        var mark = AttributeParametersMark.First(attributeParameters);
        _buffs[id] = (mark with { affectedRoleType = GameConstants.SPRITE_TYPE_BIOLOGY_ROLE }, value);
        // The long factor keeps the product from overflowing an int.
        _timers.After(second * 1000L, () => RemoveBuff(id), TimeType.UpdateTimeConsiderPause);
        Recompute();
        return id;
    }

    public void RemoveBuff(int id)
    {
        if (_buffs.Remove(id))
        {
            Recompute();
        }
    }

    public override void ChangeUser()
    {
        _timers.Dispose();
        _buffs.Clear();
        Recompute();
    }

    private void Recompute()
    {
        // Without clearing first, bonuses that are still running would be contributed a second
        // time.
        ClearContributions();
        foreach (var (mark, value) in _buffs.Values)
        {
            Contribute(mark, value);
        }

        ReportAll();
    }
}
