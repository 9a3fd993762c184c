namespace Zelk;

/// <summary>Lets buttons and event lists of add-ons switch a flag of an animator.</summary>
public sealed class AnimatorBoolFlagProxy : Component
{
    Animator? _animator;
    string _paramName = "";
    bool _initValue;

    public void SetParam(bool value)
    {
        if (_animator != null)
            _animator.SetBool(_paramName, value);
    }

    protected override void OnCreate() => SetParam(_initValue);
}
