/*
 * Fills one property container with 60 attributes of 30 providers each, then compares the cost of
 * changing one record with recalculating all attributes and with a plain read. The main bar is a
 * ratio of two timings from the same container, and the byte bars demand no allocation at all.
 */
namespace Bench;

/// <summary>A change of one provider recomputes only what depends on it, and reading allocates nothing.</summary>
public sealed class AttributeBenchmark : Benchmark
{
    private const int Providers = 30;
    private const int Attributes = 60;

    public override void Run()
    {
        using var host = new HeadlessHost();
        var container = new RoleProperty();
        // The order is by attribute and then by provider, so the last of the 1,800 records belongs
        // to attribute 59 and provider 29.
        var records =
            Enumerable.Range(0, Attributes).SelectMany(id => Enumerable.Range(0, Providers).Select(key => Record(id, key))).ToList();
        foreach (var record in records)
        {
            container.AddProperty(new Property(record.attributeID));
            container.AddParameters(record.attributeID, record, record);
        }

        // Switched on only after filling, so the additions above run without it and the timed
        // changes run with it.
        container.AutoRefreshValue = true;
        var changed = records[^1];
        var one = Measure(2000, () => container.AddParameters(changed.attributeID, changed, changed));
        var all = Measure(50, () =>
        {
            for (var id = 0; id < Attributes; id++)
            {
                container.CalculatePropertyValue(id);
            }
        });
        var read = Measure(100000, () => _ = container[changed.attributeID]);

        Print($"one change among {Providers} providers and {Attributes} attributes", one);
        Print("full recompute", all);
        Print("read", read);
        AtLeast("full recompute / one change", all.Microseconds / one.Microseconds, 10);
        AtMost("bytes per change", one.Bytes, 0);
        AtMost("bytes per read", read.Bytes, 0);
    }

    private static AttributeFormulaParameters Record(int attributeID, int provider)
    {
        var record = AttributeFormulaParameters.GetInstance(attributeID, (SystemType_AttributeRelated)provider);
        // The provider number doubles as an index, so the list must hold at least as many entries
        // as there are providers.
        record[AttributeFormulaParameters.VALID_TYPE_LIST[provider]] = 0.25f;
        return record;
    }
}
