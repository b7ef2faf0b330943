/*
 * Sends trigger and parameter changes through Call, which applies them at once or, in order, when
 * the node arrives, and drops them if it has no animator.
 */
namespace Game.Assets;

/// <summary>Stands for the animator of a node.</summary>
public sealed class AsyncAnimator(AsyncGameObject owner) : AsyncComponent<Animator>(owner)
{
    /// <summary>
    /// The lookup on the node's arrival overwrites a value set earlier.
    /// </summary>
    public Animator? animator { get => Component; set => Component = value; }

    public void ResetTrigger(string name) => Call(static (it, name) => it.ResetTrigger(name), name);

    public void ResetAllTrigger() => Call(static (it, _) => it.ResetAllTriggers(), this);

    public void SetTrigger(string name) => Call(static (it, name) => it.SetTrigger(name), name);

    /// <summary>
    /// The tuple carries both arguments, so the static lambda captures nothing.
    /// </summary>
    public void SetInteger(string name, int value) => Call(static (it, its) => it.SetInteger(its.name, its.value), (name, value));

    public void SetBool(string name, bool value) => Call(static (it, its) => it.SetBool(its.name, its.value), (name, value));

    public void SetFloat(string name, float value) => Call(static (it, its) => it.SetFloat(its.name, its.value), (name, value));
}
