namespace Game.Meta;

/// <summary>
/// What a product is for ends, at times while the store still asks for the money. Every purchase therefore carries the period that it was
/// begun for, and is handed over in that period or refunded.
/// </summary>
public static class SalePeriods
{
    private static readonly Dictionary<Acquisition, Func<long>> Runs =
        Handlers.Find<SoldDuringAttribute, Acquisition, Func<long>>(mark => mark.Method);

    public static long Of(PaymentProductInfo product) =>
        Runs.GetValueOrDefault((Acquisition)product.AcquisitionMethod)?.Invoke() ?? EventRun.Always;
}
