namespace Game.Save;

/// <summary>Receives the change records a model sends; <c>operate</c> is a code of <see cref="KwdModelConstant"/>.</summary>
public interface Observer
{
    void Update(string path, string variableType, int operate, string oldValue, string newValue);
}
