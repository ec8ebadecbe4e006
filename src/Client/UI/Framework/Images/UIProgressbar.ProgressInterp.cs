public partial class UIProgressbar
{
    /// <summary>A run from one value to another that may fill the bar several times.</summary>
    public class ProgressInterp(EaseType easeType, float timeFactor, Action? completeCallback, Action? nextStepCallback)
    {
        private Action? completeCallback_ = completeCallback, nextStepCallback_ = nextStepCallback;
        private float startValue_, destValue_, lastCalcValue, gotoTime_, processTime_;

        public float PlayTime => gotoTime_;

        /// <summary>A full round takes the time factor; more than two rounds take no longer than two.</summary>
        public void SetValue(float startValue, float destValue)
        {
            startValue_ = startValue;
            destValue_ = destValue;
            lastCalcValue = startValue;
            processTime_ = 0;
            gotoTime_ = MathF.Min(MathF.Abs(destValue - startValue) * timeFactor, 2 * timeFactor);
        }

        /// <summary>One frame further; true at the end, when the caller has to say that it is complete.</summary>
        public bool Update(out float value, float shown)
        {
            value = shown;
            if (gotoTime_ > 0)
            {
                processTime_ += QelTime.DeltaTime;
                bool running = processTime_ < gotoTime_;
                float now = running ? Ease.Evaluate(easeType, startValue_, destValue_, processTime_ / gotoTime_) : destValue_;
                if (MathF.Floor(now) != MathF.Floor(lastCalcValue)) OnNextStep();
                lastCalcValue = now;
                if (running)
                {
                    value = now > 1 ? now - MathF.Floor(now) : now < 0 ? now - MathF.Floor(now) + 1 : now;
                    return false;
                }
            }
            // A full last round is the beginning of the next one.
            value = destValue_ >= 1 ? destValue_ - MathF.Floor(destValue_) : destValue_;
            return true;
        }

        public void OnNextStep() => nextStepCallback_?.Invoke();
        public void OnComplete() => completeCallback_?.Invoke();
    }
}
