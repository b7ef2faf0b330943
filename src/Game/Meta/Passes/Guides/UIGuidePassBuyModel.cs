namespace Game.Meta;

/// <param name="pass">The pass for sale.</param>
/// <param name="textPrefix">How the keys of its texts begin.</param>
public sealed class UIGuidePassBuyModel(IGuidePass pass, string textPrefix) : UIModel
{
    public IGuidePass Pass { get; } = pass;

    public string TextPrefix { get; } = textPrefix;

    /// <summary>What all paid rungs give: each drop by itself, boxes counted by their size, and currencies added up.</summary>
    public IEnumerable<(PassPrize Prize, string Count)> SumUp() =>
        from rung in Pass.Tasks
        where rung.IsPaid
        let prize = rung.Prize
        group prize by (prize.Kind, prize.Kind == PassPrize.Drop ? rung.taskID : prize.IsSurprise ? prize.Num : 0) into alike
        let first = alike.First()
        select first.IsSurprise ? (first, $"x{alike.Count()}") : (first with { Num = alike.Sum(prize => prize.Num) }, "");
}
