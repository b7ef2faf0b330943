namespace Game.UI;

// A closed screen keeps its widgets and texts, to be there at once. Those closed longest ago are let go, if nobody can tell.
public sealed partial class UIManager
{
    private const int ClosedViewsKept = 24;
    private const double LeastSecondsKept = 60;

    private readonly List<(UIBaseView View, double Time)> _closed = [];

    private void ForgetOldestClosed()
    {
        if (_closed.Count <= ClosedViewsKept || Time.RealTime - _closed[0].Time < LeastSecondsKept)
        {
            return;
        }

        var oldest = _closed[0].View;
        _closed.RemoveAt(0);
        if (Views.Find(oldest.UIName) == oldest && oldest.CanBeForgotten)
        {
            Views.Drop(oldest.UIName);
        }
    }
}
