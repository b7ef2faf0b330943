namespace Game.Config;

/// <summary>A feature's own rule about its tables. The content tests find every implementation and run it on the packed tables.</summary>
public interface ITableCheck
{
    /// <summary>One line for each fault, naming table, row and column.</summary>
    IEnumerable<string> FindProblems();
}
