namespace Economy;

/// <summary>A figure of a run and the range in which it must lie.</summary>
public readonly record struct Promise(string What, double Value, double Least, double Most)
{
    public bool IsKept => Value >= Least && Value <= Most;

    public override string ToString() => $"{What}: {Value:0.#} ({Least} to {Most}) {(IsKept ? "ok" : "MISSED")}";
}
