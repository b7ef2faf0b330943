using System.Reflection;

namespace Game.Meta;

/// <summary>
/// What a product is for ends, at times while the store still asks for the money. Every purchase therefore carries the period that it was
/// begun for, and is handed over in that period or refunded.
/// </summary>
public static class SalePeriods
{
    private static readonly ILookup<Acquisition, Func<PaymentProductInfo, long>> Runs = AssemblyIndex.MethodsWith<SoldDuringAttribute>()
        .ToLookup(marked => marked.Mark.Method, marked => Bind(marked.Method));

    public static long Of(PaymentProductInfo product) => Runs[(Acquisition)product.AcquisitionMethod]
        .Select(run => run(product)).FirstOrDefault(static run => run != EventRun.Always, EventRun.Always);

    private static Func<PaymentProductInfo, long> Bind(MethodInfo method)
    {
        if (method.GetParameters().Length > 0)
        {
            return method.CreateDelegate<Func<PaymentProductInfo, long>>();
        }

        var run = method.CreateDelegate<Func<long>>();
        return _ => run();
    }
}
