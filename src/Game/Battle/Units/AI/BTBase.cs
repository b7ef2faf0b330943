using BehaviorTree;

namespace Game.Battle;

/// <summary>A unit's running tree, and the door to the tree's environment for the unit and for the tree's own nodes.</summary>
public sealed class BTBase
{
    private readonly BehaviorTreeEntity _btEntity;

    /// <summary>Builds the named tree; with a name that has none, the unit does nothing.</summary>
    public BTBase(BaseSprite owner, string treeName)
    {
        Owner = owner;
        var data = DataCenter.BehaviorData.GetBehaviorInfo(treeName);
        if (data == null && treeName.Length > 0)
        {
            Log.ErrorOnce($"Unit {owner.TableId} goes without its tree: there is none named \"{treeName}\"");
        }

        _btEntity = new BehaviorTreeEntity(data);
        BTTools.NodeInitInfo(this, _btEntity.RootNode);
    }

    public BaseSprite Owner { get; }

    public void Update() => _btEntity.Execute();

    public void Exit() => _btEntity.Exit();

    public void Release() => _btEntity.Release();

    public void UpdateParameter(string name, bool value) => _btEntity.ConditionCheck.SetParameter(name, value);

    public void UpdateParameter(string name, int value) => _btEntity.ConditionCheck.SetParameter(name, value);

    public void UpdateParameter(string name, float value) => _btEntity.ConditionCheck.SetParameter(name, value);

    /// <summary>The value of an environment parameter; the fallback when it was neither declared nor written.</summary>
    public bool GetParameterValue(string name, bool fallback) => Find(name)?.boolValue ?? fallback;

    public int GetParameterValue(string name, int fallback) => Find(name)?.intValue ?? fallback;

    public float GetParameterValue(string name, float fallback) => Find(name)?.floatValue ?? fallback;

    private NodeParameter? Find(string name) => _btEntity.ConditionCheck.GetNodeParametere(name);
}
