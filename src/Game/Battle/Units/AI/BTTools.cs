using BehaviorTree;

namespace Game.Battle;

public static class BTTools
{
    /// <summary>Tells every node of a newly built tree whose tree it is.</summary>
    public static void NodeInitInfo(BTBase btBase, NodeBase? node)
    {
        (node as IDemoBTNode)?.SetBtBase(btBase);
        foreach (var child in (node as NodeComposite)?.GetChilds() ?? [])
        {
            NodeInitInfo(btBase, child);
        }
    }
}
